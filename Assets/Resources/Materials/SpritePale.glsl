// A lit picture that fades into the air before it: the more, the less of its own colours and contrasts is left.
#cells picture
#include Light
#include LitFrom
#ifdef WINTER
#include Rime
#endif

// The air's colour, and how much of it.
uniform vec4 _Pallor = vec4(1, 1, 1, 0);

// The night's hue and how much of it; then how much contrast and colour it leaves, and how light it is.
uniform vec4 _Night = vec4(1, 1, 1, 0);
uniform vec4 _NightK = vec4(0, 0, 0, 0);

// What takes no lamps' light stands far away, and is a shade darker than the air in which it fades, or the sky would swallow it.
const vec3 FAR_SHADE = vec3(0.62, 0.64, 0.72);

// At night what stands behind the play is darker and bluer than the play itself, except where lamps and shots light it.
uniform float _Backdrop = 0, _Daylight;
const vec3 TAKEN = vec3(0.68, 0.57, 0.36);

// 1 for what shows its plain colours, whatever the light.
uniform float _Plain = 0;

// When lightning lights up the sky, the far land stands dark before it: it takes so many times less of that light.
uniform float _SkyFlash;
const float FLASHED = 10.0;

// What counts as neither light nor dark; and how much lighter the night's air is than what stands in it.
const float MIDDLE = 0.1, AIRLIGHT = 3.6;
const vec3 ASLEEP = vec3(0.7, 0.9, 1.0);

// At night the far land is almost one with the sky, and only lamps bring out its colours.
vec3 asleep(vec3 own, vec3 seen) {
    float grey = luma(own), contrast = _NightK.x * _NightK.x, colour = _NightK.y * _NightK.y, left = 1.0 - _Night.a;
    float light = AIRLIGHT * _NightK.z / (1.0 + FLASHED * min(_SkyFlash, 1.0)) * mix(1.0, min(grey / MIDDLE, 3.0), contrast);
    vec3 night = light * ASLEEP * mix(_Night.rgb, own / max(grey, 0.001), colour);
    return mix(seen, night + own * max(lit() - _SkyLight.rgb, 0.0), 1.0 - left * left);
}

vec4 paint() {
    vec4 c = picture();
#ifdef WINTER
    c = rimed(capped(c));
#endif
    c *= tint;
    vec3 shown = mix(lit() - _Backdrop * (1.0 - _Daylight) * TAKEN * _SkyLight.rgb, vec3(1.0), _Plain);
    vec3 seen = mix(c.rgb * shown, _Pallor.rgb * mix(FAR_SHADE, vec3(1.0), _Lamps), _Pallor.a);
    return vec4(_Night.a > 0.0 ? asleep(c.rgb, seen) : seen, c.a);
}
