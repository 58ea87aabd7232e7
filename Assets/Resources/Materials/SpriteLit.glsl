// The world's own material: a picture in its colour under the 2D light.
#shader Sprite-Lit
#include Light

vec4 paint() { return picture() * tint * vec4(light(), 1.0); }
