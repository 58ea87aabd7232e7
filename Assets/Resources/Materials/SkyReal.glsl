// Paints two pictures of a view's sky: the air, and the clouds in it. A cloud is the air's colour with more or less of its own
// mixed in: a veiled body, a lit belly, and a bright line below.
#include Air

#both
uniform vec4 _Air;     // how thick the air is, how hazy, the sun's power, the exposure
uniform vec4 _Pix;     // steps of each colour (0 for smooth), whether they are woven, saturation
uniform vec4 _Tint;    // the biome's colour for clouds, and how much of it they take

#vertex
// The shaded side of its clouds by day, as shown; then how high they tower.
uniform vec4 _DayClouds = vec4(0.80, 0.87, 0.92, 1);

// Before sunrise: how much light there is, and how high the sun stands for the clouds (-10 in the afternoon).
uniform float _SunRise = 1, _SunEl = -10;

// Body, belly and line, as shown; by day the body has its biome's colour.
const vec3 NOON_BELLY = vec3(0.94, 0.96, 0.96), NOON_LINE = vec3(1.00, 1.00, 0.98);
const mat3 AT_DAWN = mat3(0.58, 0.50, 0.67,  1.00, 0.66, 0.58,  1.00, 0.87, 0.71);
const mat3 AT_NIGHT = mat3(0.10, 0.14, 0.27,  0.17, 0.24, 0.39,  0.30, 0.40, 0.58);
const mat3 IN_BLOOD = mat3(0.22, 0.05, 0.15,  0.56, 0.15, 0.33,  0.86, 0.32, 0.52);
const mat3 IN_RAIN = mat3(0.42, 0.45, 0.51,  0.56, 0.59, 0.64,  0.72, 0.74, 0.77);

// The settings at which the colours above show as they stand.
const float USUAL_LIGHT = 22.0 * 0.85, USUAL_SATURATION = 0.65;

vec3 colourOf(vec3 part) {
    // The last light of the evening and the first of the morning still reach the clouds when the ground is dark.
    float glow = max(max(_Daylight * _SunRise, smoothstep(-0.2, 0.05, _SunEl)), smoothstep(-0.45, 0.0, _SunHigh));
    mat3 noonClouds = mat3(_DayClouds.rgb, NOON_BELLY, NOON_LINE);
    vec3 own = mix(mix(AT_NIGHT * part, AT_DAWN * part, glow), noonClouds * part, smoothstep(0.1, 0.75, _SunHigh));
    own = mix(own, IN_RAIN * part * (0.22 + 0.78 * _Daylight), clamp(_Cloud, 0.0, 1.0) * 0.85);
    own = mix(own, IN_BLOOD * part * (0.6 + 0.4 * _Daylight), _RedK);
    own = mix(own, _Tint.rgb * luma(own), _Tint.a * 0.6);
    own = mix(vec3(luma(own)), own, _Pix.z / USUAL_SATURATION) * sqrt(_Air.z * _Air.w / USUAL_LIGHT);
    return mix(own, weathered(own), max(_Dust, max(_Eclipse, _Flash)));
}

// A cloud mixes these three, so they are worked out once.
flat out vec3 body, belly, line;

void move() {
    airAtCorners();
    body = colourOf(vec3(1.0, 0.0, 0.0));
    belly = colourOf(vec3(0.0, 1.0, 0.0));
    line = colourOf(vec3(0.0, 0.0, 1.0));
}

#fragment
#include Banks

flat in vec3 body, belly, line;

// Poisoned air tints its clouds.
const vec3 SICK = vec3(1.08, 1.04, 0.86);

uniform sampler2D _Banks;
uniform vec4 _Deck;    // its last number is the clouds' density

// Which of its colours the cloud has at this height, and how strongly; nothing beside it.
vec4 partOf(vec4 outline, float y) {
    if (y < outline.x || y >= outline.w) return vec4(0.0);
    if (y < outline.x + 1.0) return vec4(0.0, 0.0, 1.0, 0.8);
    if (y < outline.y) return vec4(0.0, 1.0, 0.0, 0.66);
    if (y < outline.z) return y + 1.0 < outline.z ? vec4(0.62, 0.38, 0.0, 0.62) : vec4(0.35, 0.65, 0.0, 0.64);
    return y + 1.0 < outline.w ? vec4(1.0, 0.0, 0.0, 0.6) : vec4(0.8, 0.2, 0.0, 0.62);
}

vec4 clouds(vec3 sky) {
    float gap = bankStep(_View.w), y = floor(_View.x + uv.y * skyCells().y - lowestBank());
    int first = min(int(floor(y / gap)) + 1, int(banks() + HIGH_BANKS) - 1), last = max(int(floor(y / gap)) - 2, 0);
    vec4 part = vec4(0.0);
    int bank = first;
    for (int i = 0; i < 4; i++) {
        int next = first - i;
        vec4 there = partOf(texelFetch(_Banks, ivec2(gl_FragCoord.x, max(next, last)), 0), y - floor(float(next) * gap));
        if (part.a == 0.0 && next >= last) {
            part = there;
            bank = next;
        }
    }
    if (part.a == 0.0) return vec4(0.0);

    // Far banks sink into the haze.
    float haze = 0.3 * _Air.x * _Air.y * max(1.0 - 2.0 * float(bank) / banks(), 0.0);
    vec3 own = (part.r * body + part.g * belly + part.b * line) * mix(SICK, vec3(1.0), max(healed, _RedK));
    vec3 colour = mix(sky, own, clamp(part.a * _Deck.w * (1.0 - haze), 0.0, 1.0));
    if (_Pix.x >= 2.0) {
        float weave = _Pix.y * (woven(ivec2(gl_FragCoord.xy), 0.5, 1.0) - 0.5) * 0.5;
        colour = floor(colour * _Pix.x + 0.5 + weave) / _Pix.x;
    }
    return vec4(shown(colour), 1.0) * 0.94 * min(_Deck.w, 1.0);
}

#pass replace
vec4 paint() {
    vec4 sky = skyAt(uv);
    second = clouds(sky.rgb);
    return vec4(shown(sky.rgb), sky.a);
}
