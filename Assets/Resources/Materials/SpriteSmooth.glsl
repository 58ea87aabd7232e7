// A picture with smoothed pixels, even where its sheet has hard ones: the planet before the sun.
vec4 texel(ivec2 at) {
    vec4 c = texelFetch(_MainTex, clamp(at, ivec2(0), textureSize(_MainTex, 0) - 1), 0);
    return vec4(c.rgb * c.a, c.a);
}

vec4 paint() {
    vec2 at = uv * vec2(textureSize(_MainTex, 0)) - 0.5;
    ivec2 corner = ivec2(floor(at));
    vec2 share = at - floor(at);
    vec4 c = mix(mix(texel(corner), texel(corner + ivec2(1, 0)), share.x),
                 mix(texel(corner + ivec2(0, 1)), texel(corner + ivec2(1, 1)), share.x), share.y);
    return vec4(c.rgb / max(c.a, 0.0001), c.a) * tint;
}
