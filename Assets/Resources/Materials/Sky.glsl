// The whole sky: bands from the zenith to the horizon, the sun in its haze, the stars. It is painted in the pixels of the art,
// with few colours that are woven into each other.
#include Weave
#include Stars

// Bottom and top of what the view shows of the sky, then of the sky without any lift.
uniform vec4 _View = vec4(-117, 243, -117, 243);
uniform float _ViewShift = 0;
uniform float _Aspect = 1.7777778;

// The three moods of the air, from the top down: poisoned, healed, and a blood night.
uniform vec4 _SkyTop, _SkyMid, _SkyBot;
uniform vec4 _BlueTop, _BlueMid, _BlueBot;
uniform vec4 _RedTop, _RedMid, _RedBot;
uniform float _RedK = 0;

// The healed air spreads from a place: its x across the view, how far it has come and how soft its edge is, in views.
uniform float _Oxygen = 0, _OxyX = 0.5, _OxyR = 0, _OxyEdge = 0.1;

// How much of the poison's own colour shows: over all, at the zenith, at the horizon, and while the sun is low.
uniform float _AcidGreen = 0.7, _AcidDeep = 0.4, _AcidWarm = 0.5, _AcidDawn = 0.1;

// How much of its own blue the healed sky keeps by day.
uniform float _SkyBlue = 0.55;

uniform float _Horizon = 0.44;

// How far the day has come, −1 at night; and how _SunHigh the sun stands, 0 to 1.
uniform float _Daylight = 1, _SunX = 0.5;
uniform float _SunHaze = 1, _SunLight = 1;
uniform float _Eclipse = 0;
uniform vec4 _EclipseCol;
uniform float _Cloud = 0, _Dust = 0, _Flash = 0;

// The light and the haze of this hour, which the lowest air takes.
uniform vec4 _LightNow = vec4(1), _HazeNow = vec4(1);

// Shared by all materials: where the sun meets the horizon; how high it stands, from -1 at midnight to 1 at noon; the red sun of an
// omen, red dust, and how much of the view is space.
uniform float _SunEdge, _SunHigh, _OmenSun, _DustBlood, _Space;
uniform vec4 _OmenCol, _DustBloodCol;

const float SUN_TOP = 0.18, SUN_RADIUS = 0.04;

// A clear day's air over dry land, from the top down, and the air at the horizon of a clear night. As shown.
const vec3 DAY_TOP = vec3(0.247, 0.486, 0.706), DAY_MID = vec3(0.455, 0.667, 0.796), DAY_BOT = vec3(0.686, 0.816, 0.824);
const vec3 DAY_LOW = vec3(0.894, 0.871, 0.761), NIGHT_LOW = vec3(0.165, 0.259, 0.439), NIGHT_BLUE = vec3(0.5, 0.62, 0.95);
const vec3 EMBER = vec3(1.0, 0.690, 0.486), PALE = vec3(0.957, 0.894, 0.737), GOLD = vec3(1.0, 0.929, 0.737);

#define noon max(_SunHigh, 0.0)
#define midnight max(-_SunHigh, 0.0)

// One band: healed where the front has passed, else poisoned, which by day shows most.
vec3 band(vec4 acid, vec4 blue, vec4 red, vec3 day, float poison, float healed) {
    vec3 clean = toGamma(blue.rgb) * mix(vec3(1.0), NIGHT_BLUE, midnight);
    vec3 sick = mix(mix(clean, day, noon), toGamma(acid.rgb), _AcidGreen * mix(_AcidDawn, poison * poison, noon));
    return mix(mix(sick, mix(clean, day, (1.0 - _SkyBlue) * noon), healed), toGamma(red.rgb), _RedK);
}

vec3 air(ivec2 cell, vec2 at) {
    float healed = _Oxygen * smoothstep(0.0, 1.0, (_OxyR - abs(at.x - _OxyX)) / max(_OxyEdge, 0.001));
    vec3 top = band(_SkyTop, _BlueTop, _RedTop, DAY_TOP, _AcidDeep, healed);
    vec3 mid = band(_SkyMid, _BlueMid, _RedMid, DAY_MID, (_AcidDeep + _AcidWarm) / 2.0, healed);
    vec3 bot = band(_SkyBot, _BlueBot, _RedBot, DAY_BOT, _AcidWarm, healed);

    // The lowest air glows in the colour of the light, as long as there is any; at night a little of the day is left there.
    vec3 light = toGamma(_LightNow.rgb);
    vec3 glow = mix(bot * EMBER, light, smoothstep(0.5, 0.9, luma(light) / max(luma(bot), 0.01)));
    glow = mix(mix(glow, DAY_LOW, noon), NIGHT_LOW, midnight);
    vec3 low = mix(glow, toGamma(_HazeNow.rgb), 0.5 * _Daylight);
    glow = mix(glow, bot, _RedK);
    low = mix(low, bot, _RedK);

    // 0 at the zenith, 3 where the horizon glows, 4 below it.
    float down = (1.0 - at.y) / max(1.0 - _Horizon, 0.1) * 3.1;
    float part = floor(clamp(down, 0.0, 3.0)), share = woven(cell, clamp(down - part, 0.0, 1.0), 7.0);
    if (part < 1.0) return mix(top, mid, share);
    if (part < 2.0) return mix(mid, bot, share);
    return part < 3.0 ? mix(bot, glow, share) : mix(glow, low, share);
}

vec3 withSun(vec3 sky, ivec2 cell, vec2 at, float rows) {
    if (_SunX < 0.0) return sky;
    float aside = 2.0 * abs(_SunX - 0.5), shine = _SunLight * (1.0 - 0.9 * _Cloud) * (1.0 - _Space);
    vec2 sun = vec2(_SunX, 1.0 - mix(SUN_TOP, _SunEdge, aside * aside));
    vec2 away = (at - sun) * vec2(_Aspect, 1.0) * rows;
    float d = length(away / vec2(2.3, 0.87));
    float warm = mix(1.0, 0.24, noon) * _SunHaze * shine / (1.0 + d * d / 2400.0) * (0.9 + 0.2 * hills(atan(away.y, away.x) * 7.0 + 40.0));
    vec3 halo = mix(mix(EMBER, PALE, noon), GOLD, clamp(warm * 1.6 - 0.5, 0.0, 1.0));
    halo = mix(halo, toGamma(_OmenCol.rgb), _OmenSun);
    sky = mix(sky, halo, woven(cell, min(0.85, warm), 28.0));

    float disc = length(floor(away) + 0.5) / (SUN_RADIUS * rows);
    vec3 face = mix(disc < 0.83 ? vec3(1.0, 0.988, 0.918) : vec3(1.0, 0.953, 0.8), halo, 0.6 * _OmenSun);
    return disc < 1.0 ? mix(sky, face, shine) : sky;
}

vec3 weathered(vec3 sky) {
    vec3 grey = vec3(dot(sky, vec3(0.299, 0.587, 0.114))) * vec3(0.84, 0.87, 0.92);
    sky = mix(sky, grey, 0.8 * clamp(_Cloud, 0.0, 1.0));
    vec3 dust = mix(vec3(0.80, 0.62, 0.42), toGamma(_DustBloodCol.rgb), _DustBlood) * (0.15 + 0.85 * _Daylight);
    sky = mix(sky, dust, 0.75 * clamp(_Dust, 0.0, 1.0));
    sky = mix(sky, toGamma(_EclipseCol.rgb) * 0.3, _Eclipse);
    return mix(sky, vec3(0.92, 0.95, 1.0), 0.5 * clamp(_Flash, 0.0, 1.0));
}

vec4 paint() {
    float rows = _View.w - _View.z + 2.0;
    ivec2 cell = ivec2(floor(uv * vec2(_Aspect, 1.0) * rows));
    vec2 at = (vec2(cell) + 0.5) / (vec2(_Aspect, 1.0) * rows);

    // What a risen view shows lies higher in the sky.
    vec2 there = vec2(at.x, (mix(_View.x, _View.y, at.y) - _View.z) / (_View.w - _View.z));
    vec3 sky = weathered(air(cell, there)) * (1.0 - _Space);
    float dark = max(max(1.0 - _Daylight, 0.6 * (1.0 - smoothstep(0.0, 0.6, _SunHigh))), _Space) * (1.0 - _Cloud) * (1.0 - _Dust);
    if (dark > 0.01) sky = withStars(sky, cell, int((1.0 - there.y) * rows), vec2(_Aspect, 1.0) * rows, dark);
    return vec4(toLinear(withSun(sky, cell, vec2(at.x, at.y - _ViewShift), rows)), 1.0);
}
