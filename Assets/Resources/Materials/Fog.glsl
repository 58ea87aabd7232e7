// Fog over the ground: patches that drift, stretch into tongues and roll over in place. Some stand higher than others, and their
// tops are torn into wisps. It has few flat tones.
#cells world

uniform sampler2D _NoiseTex;
uniform float _T;
uniform vec4 _Color = vec4(1);

// Height, softness of the edge, size of a patch, how far it is stretched; then drift, churn, the place in the noise, and 1 in front.
uniform vec4 _Shape = vec4(30, 16, 140, 1.5), _Flow;
uniform float _Reveal;

// A taller fog is softer, too: its edge is at least this share of its height.
const float SOFT = 0.24;

const float TONES = 5.0, LOW_TONES = 4.0;

float puffs(vec2 at) { return texture(_NoiseTex, at).r; }

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    float scale = _Shape.z * 8.0, t = _T;
    vec2 there = vec2(at.x - _Flow.x * t * (1.0 + 0.6 * _Flow.w), at.y * 2.2) / scale + _Flow.z * vec2(0.173, 0.311) + 0.37 * _Flow.w;
    vec2 turn = vec2(0.31, -0.17) * _Flow.y * t;
    float bend = (puffs(there * 0.7 + turn) - 0.5) * _Shape.w;
    float thick = smoothstep(0.3, 0.7, puffs(there + bend * vec2(0.16, 0.05) + turn * 0.4));
    float wisps = 0.6 * puffs(there * vec2(6.0, 5.5) - bend * 0.5 - turn)
        + 0.4 * puffs(there * vec2(17.0, 13.0) - bend - turn * 2.0);

    // Where it is thick it stands higher; it rolls in patch by patch.
    float top = _Shape.x * (0.3 + 0.9 * thick), soft = max(_Shape.y, SOFT * _Shape.x);
    float cover = clamp((top - at.y) / (2.0 * soft) + 0.4 + 1.7 * (wisps - 0.5), 0.0, 1.0) * mix(0.7, 1.0, thick);
    cover = floor(cover * smoothstep(0.0, 0.5, _Reveal * 1.5 - (1.0 - thick)) * TONES + 0.5) / TONES;

    // In front of things it thins out towards the ground. Otherwise it would end in a line on all that reaches into the ground.
    float low = floor(clamp(at.y / (2.0 + 22.0 * wisps), 0.0, 1.0) * LOW_TONES + 0.5) / LOW_TONES;

    // It never hides more than half of what stands in it.
    return vec4(_Color.rgb, min(_Color.a * cover * mix(1.0, low, _Flow.w), 0.5));
}
