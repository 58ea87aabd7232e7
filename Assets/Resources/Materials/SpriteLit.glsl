// The world's own material: a picture in its colour under the 2D light.
#shader Sprite-Lit
#include Light
#include LitFrom

vec4 paint() { return picture() * tint * vec4(lit(), 1.0); }
