// A lit picture that fades into the air before it: the more, the less of its own colours and contrasts is left.
// What is alike all over it is worked out at its corners.
#cells picture
#include Light
#include LitFrom
#ifdef WINTER
#include Rime
#endif

#both
// The night's hue and how much of it.
uniform vec4 _Night = vec4(1, 1, 1, 0);

#vertex
uniform float _Lamps = 1;
uniform vec4 _SkyLight;

// The air's colour, and how much of it.
uniform vec4 _Pallor = vec4(1, 1, 1, 0);

// How much contrast and colour the night leaves, and how light it is.
uniform vec4 _NightK = vec4(0, 0, 0, 0);

// What takes no lamps' light stands far away, and is a shade darker than the air in which it fades, or the sky would swallow it.
const vec3 FAR_SHADE = vec3(0.62, 0.64, 0.72);

// At night what stands behind the play is darker and bluer than the play itself, except where lamps and shots light it.
uniform float _Backdrop = 0, _Daylight;
const vec3 TAKEN = vec3(0.68, 0.57, 0.36);

// When lightning lights up the sky, the far land stands dark before it: it takes so many times less of that light.
uniform float _SkyFlash;
const float FLASHED = 10.0;

// How much lighter the night's air is than what stands in it.
const float AIRLIGHT = 3.6;

flat out vec3 taken;       // the light that the night takes
flat out vec4 pallor;      // the air's colour here, and how much of it
flat out vec4 night;       // the contrast and colour that the night leaves, its light, and how much of it there is

void move() {
    taken = _Backdrop * (1.0 - _Daylight) * TAKEN * _SkyLight.rgb;
    pallor = vec4(_Pallor.rgb * mix(FAR_SHADE, vec3(1.0), _Lamps), _Pallor.a);
    float light = AIRLIGHT * _NightK.z / (1.0 + FLASHED * min(_SkyFlash, 1.0)), left = 1.0 - _Night.a;
    night = vec4(_NightK.xy * _NightK.xy, light, 1.0 - left * left);
}

#fragment
flat in vec3 taken;
flat in vec4 pallor, night;

// 1 for what shows its plain colours, whatever the light.
uniform float _Plain = 0;

// What counts as neither light nor dark.
const float MIDDLE = 0.1;
const vec3 ASLEEP = vec3(0.7, 0.9, 1.0);

// At night the far land is almost one with the sky, and only lamps bring out its colours.
vec3 asleep(vec3 own, vec3 seen, vec3 light) {
    float grey = luma(own), bright = night.z * mix(1.0, min(grey / MIDDLE, 3.0), night.x);
    vec3 dark = bright * ASLEEP * mix(_Night.rgb, own / max(grey, 0.001), night.y);
    return mix(seen, dark + own * max(light - _SkyLight.rgb, 0.0), night.w);
}

vec4 paint() {
    vec4 c = picture();
#ifdef WINTER
    c = rimed(capped(melted(c)));
#endif
    c *= tint;
    vec3 light = lit(), seen = mix(c.rgb * mix(light - taken, vec3(1.0), _Plain), pallor.rgb, pallor.a);
    return vec4(_Night.a > 0.0 ? asleep(c.rgb, seen, light) : seen, c.a);
}
