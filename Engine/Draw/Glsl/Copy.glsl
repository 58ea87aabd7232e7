#pass replace
vec4 paint() { return picture(); }
