// A picture that hangs in the sky, painted onto it in the sky's own pixels.
#cells sky

vec4 paint() { return picture() * tint; }
