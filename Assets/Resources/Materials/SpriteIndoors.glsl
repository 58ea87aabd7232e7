// A lit picture of somebody who passes the door of a room, in which all is shown in its own colours.
#include Light
#include LitFrom

// How far he is inside, from 0 to 1.
uniform float _Indoors = 0;

vec4 paint() { return picture() * tint * vec4(mix(lit(), vec3(1.0), _Indoors), 1.0); }
