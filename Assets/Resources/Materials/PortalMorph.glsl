// The pixels of a figure on their way into another one. A square's corner is in channel0; its goal, its delay and its arc are
// in channel1, and its last colour is in channel2.
#both
uniform vec4 _T;      // progress, the share of it over which the pixels set off, pixels of a full arc, the goal's drift
uniform vec4 _Via;    // the slit, and 1 when the way leads through it
uniform vec4 _Light = vec4(1);
uniform float _Clip = 0;    // 1 shows what is above the slit, -1 what is below

#vertex
const vec3 SPARK = vec3(0.97, 0.17, 0.36);

// The share of a seeping pixel's time that it takes to the slit.
const float TO_SLIT = 0.62;

vec2 bowed(vec2 start, vec2 goal, float k) {
    vec2 way = goal - start, aside = length(way) > 0.01 ? normalize(vec2(-way.y, way.x)) : vec2(1.0, 0.0);
    return mix(start, goal, k) + aside * channel1.w * _T.z * sin(PI * k);
}

void move() {
    float k = clamp((_T.x - channel1.z) / max(1.0 - _T.y, 0.01), 0.0, 1.0);
    vec2 goal = channel1.xy + vec2(_T.w, 0.0);
    if (_Via.z > 0.5) {
        // It slumps first and is drawn in after, and glows by itself from the slit on.
        float above = min(k / TO_SLIT, 1.0), below = max(k - TO_SLIT, 0.0) / (1.0 - TO_SLIT);
        vec2 slit = vec2(_Via.x - 0.5, _Via.y);
        at.xy = bowed(at.xy, slit, above * above);
        at.xy = mix(at.xy, goal, 1.0 - (1.0 - below) * (1.0 - below));
        tint.rgb = mix(mix(tint.rgb * _Light.rgb, SPARK, smoothstep(0.1, 0.9, above)), channel2.rgb, below);
        tint.a *= 1.0 - smoothstep(0.93, 1.0, _T.x);
    } else {
        k = smoothstep(0.0, 1.0, k);
        at.xy = bowed(at.xy, goal, k);
        tint = mix(tint, channel2, k);
        tint.rgb = mix(tint.rgb * _Light.rgb, SPARK, sin(PI * k) * channel1.w * channel1.w * 0.55);
    }
    at.xy += channel0.xy;
}

#fragment
vec4 paint() {
    if (_Clip * (spot.y - _Via.y) < 0.0) discard;
    return tint;
}
