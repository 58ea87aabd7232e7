// Fog over the ground: patches that drift, stretch into tongues and roll over in place, up to a clear edge. It has three flat
// tones, like the banks of cloud.
#cells world

uniform sampler2D _NoiseTex;
uniform float _T;
uniform vec4 _Color = vec4(1);

// Height, softness of the edge, size of a patch, how far it is stretched; then drift, churn, the place in the noise, and 1 in front.
uniform vec4 _Shape = vec4(30, 16, 140, 1.5), _Flow;
uniform float _Reveal;

float puffs(vec2 at) { return texture(_NoiseTex, at).r; }

vec4 paint() {
    vec2 cell = floor(spot), at = cell + 0.5;
    float scale = _Shape.z * 8.0, t = _T;
    vec2 there = vec2(at.x - _Flow.x * t * (1.0 + 0.6 * _Flow.w), at.y * 2.2) / scale + _Flow.z * vec2(0.173, 0.311) + 0.37 * _Flow.w;
    vec2 turn = vec2(0.31, -0.17) * _Flow.y * t;
    vec2 bend = vec2(puffs(there * 0.7 + turn), puffs(there * 0.7 + 0.5 - turn)) - 0.5;
    float thick = 0.65 * puffs(there + bend * _Shape.w * vec2(0.16, 0.05) + turn * 0.4) + 0.35 * puffs(there * 2.7 - bend * 0.1 - turn);
    thick = smoothstep(0.25, 0.75, thick);

    // Where it is thick it stands higher; it rolls in patch by patch.
    float top = _Shape.x * (0.75 + 0.6 * thick);
    float high = 1.0 - smoothstep(top - _Shape.y, top + _Shape.y, at.y);
    float here = smoothstep(0.0, 0.5, _Reveal * 1.5 - (1.0 - thick));
    float cover = high * here * mix(0.55, 1.0, thick);

    // In front of things it thins out towards the ground. Otherwise it would end in a line on all that reaches into the ground.
    cover *= mix(1.0, smoothstep(0.0, 10.0, at.y - 6.0 * (1.0 - thick)), _Flow.w);

    // It never hides more than half of what stands in it.
    return vec4(_Color.rgb, min(_Color.a * floor(3.0 * cover + 0.5) / 3.0, 0.5));
}
