// The whole sky: bands from the zenith to the horizon, and the sun in its haze. It is painted in the pixels of the art,
// with few colours that are woven into each other. What is alike all over is worked out at the corners.
#include Weave

#both
// The three moods of the air, from the top down: poisoned, healed, and a blood night.
uniform vec4 _SkyTop, _SkyMid, _SkyBot;
uniform vec4 _BlueTop, _BlueMid, _BlueBot;
uniform vec4 _RedTop, _RedMid, _RedBot;
uniform float _RedK = 0;

// The light and the haze of this hour, which the lowest air takes.
uniform vec4 _LightNow = vec4(1), _HazeNow = vec4(1);

// How much of the poison's own colour shows: over all, at the zenith, at the horizon, and while the sun is low.
uniform float _AcidGreen = 0.7, _AcidDeep = 0.4, _AcidWarm = 0.5, _AcidDawn = 0.1;

// How much of its own blue the healed sky keeps by day.
uniform float _SkyBlue = 0.55;

// How light it is; and how far the day has come, -1 at night.
uniform float _Daylight = 1, _SunX = 0.5;
uniform float _SunHaze = 1, _SunLight = 1;
uniform float _Eclipse = 0;
uniform vec4 _EclipseCol;
uniform float _Cloud = 0, _Dust = 0, _Flash = 0;

// Shared by all materials: where the sun meets the horizon; how high it stands, from -1 at midnight to 1 at noon; the red sun of an
// omen, red dust, and how much of the view is space.
uniform float _SunEdge, _SunHigh, _OmenSun, _DustBlood, _Space;
uniform vec4 _OmenCol, _DustBloodCol;

const vec3 EMBER = vec3(1.0, 0.690, 0.486), PALE = vec3(0.957, 0.894, 0.737), GOLD = vec3(1.0, 0.929, 0.737);

#define noon max(_SunHigh, 0.0)
#define midnight max(-_SunHigh, 0.0)

#vertex
// The air's colours from the zenith down to below the horizon, before and behind the healing front; and that around the sun.
flat out vec3 sick0, sick1, sick2, good0, good1, good2, glow, low, halo;

// A clear day's air over dry land, from the top down, and the air at the horizon of a clear night. As shown.
const vec3 DAY_TOP = vec3(0.247, 0.486, 0.706), DAY_MID = vec3(0.455, 0.667, 0.796), DAY_BOT = vec3(0.686, 0.816, 0.824);
const vec3 DAY_LOW = vec3(0.894, 0.871, 0.761), NIGHT_LOW = vec3(0.165, 0.259, 0.439), NIGHT_BLUE = vec3(0.5, 0.62, 0.95);

vec3 weathered(vec3 sky) {
    vec3 grey = vec3(dot(sky, vec3(0.299, 0.587, 0.114))) * vec3(0.84, 0.87, 0.92);
    sky = mix(sky, grey, 0.8 * clamp(_Cloud, 0.0, 1.0));
    vec3 dust = mix(vec3(0.80, 0.62, 0.42), toGamma(_DustBloodCol.rgb), _DustBlood) * (0.15 + 0.85 * _Daylight);
    sky = mix(sky, dust, 0.75 * clamp(_Dust, 0.0, 1.0));
    sky = mix(sky, toGamma(_EclipseCol.rgb) * 0.3, _Eclipse);
    return mix(sky, vec3(0.92, 0.95, 1.0), 0.5 * clamp(_Flash, 0.0, 1.0)) * (1.0 - _Space);
}

// Poison shows most by day.
void band(vec4 acid, vec4 blue, vec4 red, vec3 day, float poison, out vec3 sick, out vec3 good) {
    vec3 clean = toGamma(blue.rgb) * mix(vec3(1.0), NIGHT_BLUE, midnight), bloody = toGamma(red.rgb);
    sick = mix(mix(clean, day, noon), toGamma(acid.rgb), _AcidGreen * mix(_AcidDawn, poison * poison, noon));
    good = mix(clean, day, (1.0 - _SkyBlue) * noon);
    sick = weathered(mix(sick, bloody, _RedK));
    good = weathered(mix(good, bloody, _RedK));
}

void move() {
    band(_SkyTop, _BlueTop, _RedTop, DAY_TOP, _AcidDeep, sick0, good0);
    band(_SkyMid, _BlueMid, _RedMid, DAY_MID, (_AcidDeep + _AcidWarm) / 2.0, sick1, good1);
    band(_SkyBot, _BlueBot, _RedBot, DAY_BOT, _AcidWarm, sick2, good2);

    // The lowest air glows in the colour of the light, as long as there is any; at night a little of the day is left there.
    vec3 bottom = toGamma(_BlueBot.rgb), red = toGamma(_RedBot.rgb), light = toGamma(_LightNow.rgb);
    glow = mix(bottom * EMBER, light, smoothstep(0.5, 0.9, luma(light) / max(luma(bottom), 0.01)));
    glow = mix(mix(glow, DAY_LOW, noon), NIGHT_LOW, midnight);
    low = weathered(mix(mix(glow, toGamma(_HazeNow.rgb), 0.5 * _Daylight), red, _RedK));
    glow = weathered(mix(glow, red, _RedK));
    halo = mix(mix(EMBER, PALE, noon), toGamma(_OmenCol.rgb), _OmenSun);
}

#fragment
flat in vec3 sick0, sick1, sick2, good0, good1, good2, glow, low, halo;

// Bottom and top of what the view shows of the sky, then of the sky without any lift.
uniform vec4 _View = vec4(-117, 243, -117, 243);
uniform float _ViewShift = 0;
uniform float _Aspect = 1.7777778;
uniform float _Horizon = 0.44;

// The healed air spreads from a place: its x across the view, how far it has come and how soft its edge is, in views.
uniform float _Oxygen = 0, _OxyX = 0.5, _OxyR = 0, _OxyEdge = 0.1;

const float SUN_TOP = 0.18, SUN_RADIUS = 0.04;

vec3 air(ivec2 cell, vec2 at) {
    // 0 at the zenith, 3 where the horizon glows, 4 below it.
    float down = clamp((1.0 - at.y) / max(1.0 - _Horizon, 0.1) * 3.1, 0.0, 4.0), part = min(floor(down), 3.0);
    float share = woven(cell, down - part, 7.0);
    if (part > 2.5) return mix(glow, low, share);
    float healed = _Oxygen * smoothstep(0.0, 1.0, (_OxyR - abs(at.x - _OxyX)) / max(_OxyEdge, 0.001));
    if (part > 1.5) return mix(mix(sick2, good2, healed), glow, share);
    if (part > 0.5) return mix(mix(sick1, good1, healed), mix(sick2, good2, healed), share);
    return mix(mix(sick0, good0, healed), mix(sick1, good1, healed), share);
}

vec3 withSun(vec3 sky, ivec2 cell, vec2 at, vec2 cells) {
    float aside = 2.0 * abs(_SunX - 0.5), shine = _SunLight * (1.0 - 0.9 * _Cloud) * (1.0 - _Space);
    vec2 sun = vec2(_SunX, 1.0 - mix(SUN_TOP, _SunEdge, aside * aside)), away = (at - sun) * cells;
    vec2 wide = away / vec2(2.3, 0.87);
    float warm = mix(1.0, 0.5, noon) * _SunHaze * shine / (1.0 + dot(wide, wide) / 2400.0);
    vec2 ray = away / max(length(away), 1.0);
    warm *= 0.9 + 0.2 * abs(fract(ray.x * 2.3 + ray.y * 3.1) * 2.0 - 1.0);
    sky = mix(sky, mix(halo, GOLD, clamp(warm * 1.6 - 0.5, 0.0, 1.0)), woven(cell, min(0.85, warm), 28.0));

    float disc = length(floor(away) + 0.5) / (SUN_RADIUS * cells.y);
    if (disc >= 1.0) return sky;
    return mix(sky, mix(disc < 0.83 ? vec3(1.0, 0.988, 0.918) : vec3(1.0, 0.953, 0.8), halo, 0.6 * _OmenSun), shine);
}

vec4 paint() {
    // The square is larger than the view by a pixel on each side.
    vec2 cells = vec2(_Aspect, 1.0) * (_View.w - _View.z) + 2.0;
    ivec2 cell = ivec2(uv * cells);
    vec2 at = (vec2(cell) + 0.5) / cells;

    // What a risen view shows lies higher in the sky.
    vec2 there = vec2(at.x, (mix(_View.x, _View.y, at.y) - _View.z) / (_View.w - _View.z));
    vec3 sky = air(cell, there);
    if (_SunX >= 0.0) sky = withSun(sky, cell, vec2(at.x, at.y - _ViewShift), cells);
    return vec4(shown(sky), 1.0);
}
