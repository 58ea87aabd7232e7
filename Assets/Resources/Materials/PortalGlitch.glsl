// A picture that doesn't hold together: bands of it slip sideways, its colours part, and a row here and there drops out.
uniform vec4 _Glitch;                     // strength, and the number of the pattern
uniform vec4 _Rect = vec4(0, 0, 1, 1);    // the picture's edges on its sheet: left, bottom, right, top
uniform vec4 _Tint = vec4(1);

// Pixels that a band slips, and that the colours part, at a strength of 1.
const float SLIP = 7.0, PART = 2.0;
const vec3 PINK = vec3(0.97, 0.17, 0.36), CYAN = vec3(0.19, 0.72, 0.96);

float hash(float row, float salt) {
    return fract(sin(dot(mod(vec2(row, _Glitch.y + salt * 37.0), 289.0), vec2(12.9898, 78.233))) * 43758.5453);
}

vec4 beside(float pixels) {
    vec2 there = uv + vec2(pixels / float(textureSize(_MainTex, 0).x), 0.0);
    return there.x < _Rect.x || there.x >= _Rect.z ? vec4(0.0) : textureLod(_MainTex, there, 0.0);
}

vec4 paint() {
    float strength = _Glitch.x, row = floor(spot.y), band = floor(row / (2.0 + floor(3.0 * hash(0.0, 1.0))));
    if (hash(row, 2.0) < 0.1 * strength) discard;
    float slip = hash(band, 3.0) < 0.55 * strength ? round((2.0 * hash(band, 4.0) - 1.0) * SLIP * strength) : 0.0;
    float part = ceil(PART * strength * hash(band, 5.0) - 0.2);
    vec4 middle = beside(slip), left = beside(slip + part), right = beside(slip - part);

    vec3 own = vec3(mix(middle.r, left.r, left.a), middle.g, mix(middle.b, right.b, right.a)) * tint.rgb * _Tint.rgb;
    if (slip != 0.0) own = mix(own, PINK, 0.2 * strength);
    float fringe = 0.8 * max(left.a, right.a);
    vec4 seen = middle.a > 0.0 ? vec4(own, middle.a) : vec4(left.a > right.a ? PINK : CYAN, fringe);
    return vec4(seen.rgb, seen.a * tint.a * _Tint.a);
}
