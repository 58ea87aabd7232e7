#shader Plain
vec4 paint() { return picture() * tint; }
