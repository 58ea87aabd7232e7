// Bands of two colours that wander up through a pet's picture. Dark pixels, such as its eyes and its outline, stay dark.
uniform vec4 _ShimA = vec4(0.06, 0.76, 0.3, 1);
uniform vec4 _ShimB = vec4(0.5, 0.12, 0.8, 1);
uniform float _ShimT;

#pass premultiplied
vec4 paint() {
    vec4 c = picture();
    vec2 at = floor(spot.xy);
    float wave = at.y * 0.3 + at.x * 0.14 - _ShimT * 2.6;
    float band = floor((0.5 + 0.5 * sin(wave)) * 3.99) / 3.0;
    vec3 hue = mix(_ShimA.rgb, _ShimB.rgb, smoothstep(-0.3, 0.3, sin(wave * 0.5 + 0.8)));
    float strength = c.a * tint.a * smoothstep(0.03, 0.3, luma(c.rgb)) * (0.1 + 0.25 * band);
    return vec4(hue * strength, 0.6 * strength);
}
