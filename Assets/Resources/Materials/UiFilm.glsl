// A camera's picture over a clear ground, in the interface. The camera has already mixed what is half clear with black.
#pass premultiplied
vec4 paint() {
    vec4 c = picture();
    return vec4(c.rgb * tint.rgb, c.a) * tint.a;
}
