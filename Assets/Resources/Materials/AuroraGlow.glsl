// The aurora's light on a creature: green from above and brightest on its upper edges, a little rose further down.
uniform float _AuroraGlow;
uniform vec4 _AuroraGlowA, _AuroraGlowB;

// The frame within its sheet, the size of a texel there, and the creature's lowest and highest point in the world.
uniform vec4 _GlowRect, _GlowPx, _GlowSpan;

#pass sum
vec4 paint() {
    vec4 c = picture();
    vec2 above = uv + vec2(0.0, 2.0 * _GlowPx.y);
    float open = above.y > _GlowRect.w ? 1.0 : 1.0 - texture(_MainTex, above).a;
    float high = clamp((floor(spot.y) - _GlowSpan.x) / max(_GlowSpan.y - _GlowSpan.x, 1.0), 0.0, 1.0);
    float light = high * (high * (0.05 + 0.6 * luma(c.rgb)) + 0.3 * open);
    return vec4(mix(_AuroraGlowB.rgb, _AuroraGlowA.rgb, smoothstep(0.15, 0.6, high)) * light * c.a * tint.a * _AuroraGlow, 0.0);
}
