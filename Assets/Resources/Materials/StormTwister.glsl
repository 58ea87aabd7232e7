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

// The skirt of dust around the foot of a near twister: its height, half its width, and the number of its billows.
const float SKIRT = 40.0, REACH = 52.0;
const int BILLOWS = 9;
const vec2 TO_SKY = vec2(-0.25, 0.5);

vec4 paint() {
    vec2 cell = floor(spot), at = cell + 0.5;
    float high = at.y - _A.y, up = clamp(high / max(_A.z - _A.y, 1.0), 0.0, 1.0);
    float middle = _A.x + _B.x * (0.3 + 0.7 * up) * sin(_B.z - 1.2 * _B.y + 4.0 * up), away = at.x - middle;

    // The foot of a far one is wide with dust, as most of that is hidden by the hills.
    bool far = _A.y > 0.0;
    float wide = 5.0 + _A.w * (0.2 * up + 0.8 * up * up) + (far ? 18.0 * exp(-high / 30.0) : 0.0);

    // Broad bands wind up around it, and its sides swell where one comes around.
    float wound = 6.5 * log(wide) + high / 26.0 - 5.0 * _B.y + _B.z;
    float across = away / (wide * (1.0 + 0.09 * sin(wound + 2.8 * sign(away))));
    int tone = -1;
    if (abs(across) < 1.0) {
        float around = asin(across), band = sin(wound + 1.8 * around) + 0.4 * sin(2.0 * wound + 5.1 * around);
        tone = (1.0 - abs(across)) * wide < 1.3 ? 0 : int(clamp(2.6 - 1.2 * across + 1.1 * band, 1.0, 4.99));
    }
    int billows = !far && high < SKIRT ? BILLOWS : 0;
    float most = 0.0;
    for (int i = 0; i < billows; i++) {
        // Each rolls out to one side, swells and sinks.
        float age = fract(_B.y * 0.6 + float(i) / float(BILLOWS)), round = 5.0 + 13.0 * sin(PI * age);
        float way = i % 2 == 0 ? 1.0 : -1.0;
        vec2 off = (at - vec2(middle + way * REACH * age, 2.0 + 9.0 * age)) / (round * vec2(1.35, 0.9));
        float deep = 1.0 - dot(off, off), dim = length(off - TO_SKY);
        if (deep <= most) continue;
        most = deep;
        tone = dim < 0.55 ? 4 : dim < 1.0 ? 3 : 2;
    }
    if (tone < 0) return vec4(0.0);
    vec3 hue = _Color.rgb / max(max(_Color.r, _Color.g), max(_Color.b, 0.001));
    float light = luma(_SkyLight.rgb);
    vec3 shown = TONES[tone] * mix(NIGHT, DAY, light);

    // The haze over the land takes most of a far one's contrast, and the more the lower it is.
    if (far) shown *= mix(mix(2.4, 0.02, smoothstep(0.25, 0.6, light)), 1.0, 0.8 * up);
    return vec4(hue * light * shown, _B.w * _Fade);
}
