// The whole sky behind its clouds and planets.
#include Air

#fragment
vec4 paint() { return vec4(shown(skyAt(uv, true)), 1.0); }
