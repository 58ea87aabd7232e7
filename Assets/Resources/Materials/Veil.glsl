// The air between the planes of the land: banks of mist over the ground, thinner the higher it is, so that the open sky keeps its
// colours. What is alike all over is worked out at the corners.
#cells world
#both
#include Weave

#vertex
// How high the sun stands, from -1 at midnight to 1 at noon; and how light it is.
uniform float _SunHigh, _Daylight;

// Dust storms can be red.
uniform float _DustBlood;
uniform float _Dust;
uniform vec4 _DustBloodCol;

// What a hurricane fills the air with, as shown.
uniform vec4 _StormAir;

// It reaches higher in thick weather than on a clear day.
const float TOP = 280.0, CLEAR_TOP = 200.0;

// Less haze is left at night, but it still parts the planes.
const float NIGHT_THICK = 0.33, NIGHT_LEFT = 0.01;

// Even in a hurricane or a blizzard the hills still loom through.
const float DUST_THICK = 0.24, SNOW_THICK = 0.34;

// Still air on a fair day is milky, but never as thick as rain.
uniform float _Lull;
const float LULL_LEFT = 0.5;

// The northern lights shine on what stands in the air, and leave the air its own colours.
uniform float _AuroraGlow;

// Dust near a low sun glows, against the haze elsewhere. The night's whole air does a little.
const vec3 DAWN_DUST = vec3(2.4, 1.8, 1.1), NOON_DUST = vec3(1.15, 1.08, 0.98), NIGHT_AIR = vec3(2.6, 3.2, 2.5);
const vec3 NIGHT_DUST = vec3(0.045, 0.055, 0.09);

flat out vec3 air, sunlit;             // its colour far from the sun, and in the sun's glow
flat out float thick, nightly, top;    // how thick it is, how much the night adds to that, and how high it reaches

vec3 coloured(vec3 dust) {
    vec3 own = mix(tint.rgb, shown(_StormAir.rgb) * mix(NIGHT_DUST, vec3(0.93), _Daylight), 0.75 * _Dust);
    own *= mix(dust, NIGHT_AIR / (1.0 + 0.9 * _AuroraGlow), (1.0 - _Daylight) * (1.0 - _Dust));
    return mix(own, _DustBloodCol.rgb * (0.1 + 0.9 * _Daylight), 0.8 * _DustBlood);
}

void move() {
    air = coloured(vec3(1.0));
    sunlit = coloured(mix(DAWN_DUST, NOON_DUST, max(_SunHigh, 0.0)));
    float thin = min(-log(1.0 - min(tint.a, 0.999)), SNOW_THICK) * mix(1.0, LULL_LEFT, _Lull * _Daylight);
    top = mix(CLEAR_TOP, TOP, smoothstep(0.2, 0.5, thin));
    thick = mix(thin, min(thin, DUST_THICK), smoothstep(0.0, 0.4, _Dust));
    nightly = NIGHT_THICK * (1.0 - _Daylight) * min(thick / NIGHT_LEFT, 1.0);
}

#fragment
flat in vec3 air, sunlit;
flat in float thick, nightly, top;

// Where the sun stands across the view, -1 at night.
uniform float _SunAt;

// How far the far land has sunk under a view that flies; it has risen by nearly as much over the ground.
uniform float _LandDrop;
const float RISES = 0.89;

// Half the height of the usual view. A wider one shows the far land larger, and its haze with it.
const float USUAL = 180.0;

// How much of it lies in the open air, next to that in the banks of mist; and how high those reach.
const float THICK = 2.6, BANK = 100.0;

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    vec2 there = vec2(at.x - 0.7 * eye.x, at.y - RISES * _LandDrop) * USUAL / eye.w;
    float low = clamp(1.0 - there.y / BANK, 0.0, 1.0), high = 1.0 - smoothstep(20.0, top, there.y);
    float bank = 3.0 * low * low * (0.55 + 0.7 * hills(vec2(there.x, there.y * 5.0) / 90.0));
    float haze = thick * (THICK * high + bank) + nightly * (high + bank / 3.0);

    // The glow comes as the sun rises, as in the sky behind.
    float away = (onScreen().x - _SunAt) * 5.0, glow = smoothstep(0.0, 0.03, _SunAt) * (0.25 * low + 1.0 / (1.0 + away * away));
    vec3 seen = mix(air, sunlit, woven(ivec2(at), min(glow, 1.0), 12.0));
    // By its root, since in dark air the first trace shows as much as a lot of it does below.
    float veil = woven(ivec2(at), sqrt(1.0 - exp(-haze)), 28.0);
    return vec4(seen, veil * veil);
}
