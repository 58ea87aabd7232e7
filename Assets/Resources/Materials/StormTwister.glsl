// A funnel of dust from the ground to the sky: it sways, and torn bands wind up around it.
#include Weave

uniform vec4 _Color = vec4(1);

// Its x, foot, top, and half width up there; then how far it sways, the time, its own number, and how solid it is.
uniform vec4 _A, _B;
uniform float _Fade;

vec4 paint() {
    vec2 cell = floor(spot), at = cell + 0.5;
    float up = clamp((at.y - _A.y) / max(_A.z - _A.y, 1.0), 0.0, 1.0);
    float middle = _A.x + _B.x * (0.3 + 0.7 * up) * sin(_B.z - 1.2 * _B.y + 4.0 * up);
    float wide = 2.0 + _A.w * (0.12 * up + 0.88 * up * up * up) + 5.0 * exp(-18.0 * up);
    float across = (at.x - middle) / wide;
    if (abs(across) >= 1.0) return vec4(0.0);

    // The near side turns past the eye, so the bands bunch up at the edges.
    float around = asin(across) / PI;
    float wound = hills(vec2(around * 5.0 - _B.y * 3.1 + _B.z, at.y / 9.0 + around * 4.0 - _B.y * 2.0));
    float solid = (1.0 - pow(abs(across), 3.0)) * (0.55 + 0.6 * wound) * (1.0 - 0.5 * smoothstep(0.8, 1.0, up));
    float shade = 0.62 + 0.3 * wound - 0.22 * across;
    return vec4(_Color.rgb * woven(ivec2(cell), shade, 8.0), woven(ivec2(cell), clamp(solid, 0.0, 1.0), 8.0) * _B.w * _Fade);
}
