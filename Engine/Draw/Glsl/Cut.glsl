// A mask: only the stencil sees it, where the picture is solid enough.
#shader Cut
vec4 paint() {
    if (picture().a < tint.a) discard;
    return vec4(0.0);
}
