#shader Enlarged
#pass replace
vec4 paint() { return picture(); }
