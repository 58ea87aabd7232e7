// The 2D light that falls on this place: the global one and all lamps, as the camera summed them up.
uniform sampler2D _Lights;

vec3 light() { return texture(_Lights, onScreen()).rgb; }
