// Until there is a login, the gallery is what one sees first.
import './gallery/main';
