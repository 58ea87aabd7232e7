// A funnel of dust from the ground to the clouds: coils wind up around it, and a near one stands in the sand that it throws up.
// Like all that is painted it has few tones, hard edges and a dark outline.
#cells world
#include Weave

// Only the hue of _Color counts: how light the dust is depends on the sky.
uniform vec4 _Color = vec4(1), _SkyLight;

// Its x, foot, top, and half width up there; then how far it sways, the time, its own number, and how solid it is.
uniform vec4 _A, _B;
uniform float _Fade;

// From the outline to the lit side; then what day and night make of them. By day it is darker than the storm, by night paler.
const vec3 TONES[5] = vec3[](vec3(0.16, 0.11, 0.09), vec3(0.32, 0.23, 0.17), vec3(0.5, 0.39, 0.3),
    vec3(0.72, 0.62, 0.5), vec3(1.02, 0.95, 0.84));
const vec3 DAY = vec3(0.6, 0.52, 0.5), NIGHT = vec3(1.2, 1.4, 2.0);

// How high the sand wells up around the foot, in how many billows, and where the sky lights one.
const float SAND = 34.0;
const int BILLOWS = 8;
const vec2 TO_SKY = vec2(-0.25, 0.5);

vec4 paint() {
    vec2 cell = floor(spot), at = cell + 0.5;
    float high = at.y - _A.y, up = clamp(high / max(_A.z - _A.y, 1.0), 0.0, 1.0);
    float middle = _A.x + _B.x * (0.3 + 0.7 * up) * sin(_B.z - 1.2 * _B.y + 4.0 * up), away = at.x - middle;

    // Shreds stand out from its sides and fly up with it.
    float shred = hills(vec2(high / 5.0 - 9.0 * _B.y, _B.z + 3.0 * sign(away)));
    float wide = 5.0 + _A.w * (0.2 * up + 0.8 * up * up);
    float across = away / (wide + (1.0 + 0.07 * wide) * (4.0 * shred * shred - 1.0));
    int tone = -1;
    if (abs(across) < 1.0) {
        // One sees it from below, so the coils hang down at its sides; and they climb as they go around.
        float around = asin(across), coil = high - 0.3 * wide * cos(around) - 0.45 * wide * around;
        float streak = hills(vec2(around * 0.9 - 4.0 * _B.y, coil / (3.5 + 0.05 * wide) - 5.0 * _B.y + _B.z));
        tone = (1.0 - abs(across)) * wide < 1.3 ? 0 : int(clamp(2.7 - 1.5 * across + 3.2 * (streak - 0.5), 1.0, 4.0));
    }
    int billows = _A.y < 0.0 && high < SAND ? BILLOWS : 0;
    float most = 0.0;
    for (int i = 0; i < billows; i++) {
        // Each rolls out to one side, swells and sinks.
        float age = fract(_B.y * 0.7 + float(i) / float(BILLOWS)), size = 4.0 + 11.0 * sin(PI * age);
        float way = i % 2 == 0 ? 1.0 : -1.0;
        vec2 off = (at - vec2(middle + way * 36.0 * age, 2.0 + 10.0 * age)) / size;
        float deep = 1.0 - dot(off, off), dim = length(off - TO_SKY);
        if (deep <= most) continue;
        most = deep;
        tone = dim < 0.55 ? 4 : dim < 1.0 ? 3 : 2;
    }
    if (tone < 0) return vec4(0.0);
    vec3 hue = _Color.rgb / max(max(_Color.r, _Color.g), max(_Color.b, 0.001));
    float light = luma(_SkyLight.rgb);
    return vec4(hue * light * TONES[tone] * mix(NIGHT, DAY, light), _B.w * _Fade);
}
