// The edge of the healed air, in front of the far land and the sky: a bright crest that trails strands of blue air, and the haze
// that is clear behind it and still poisoned ahead.
#cells world
#both
#include Weave
#include Front

// World x from which the air spreads, how far it has come, and how soft its edge is, in pixels; then how clearly it is seen.
uniform vec4 _HealFront = vec4(0, 0, 200, 1);

#vertex
// Share of the view that is healed.
flat out float share;

void move() {
    float wide = eye.w * size.x / size.y;
    vec2 healed = clamp(vec2(_HealFront.x - _HealFront.y, _HealFront.x + _HealFront.y) - eye.x, -wide, wide);
    share = (healed.y - healed.x) / (2.0 * wide);
}

#fragment
flat in float share;

uniform float _Daylight;

// The haze behind the front and ahead of it, as in the world's light.
uniform vec4 _GoodHaze = vec4(1), _SickHaze = vec4(1);

// The crest and the air that trails behind it, by day and by night, as shown.
const vec3 CREST = vec3(0.93, 1.0, 1.0), TRAIL = vec3(0.56, 0.86, 1.0);
const vec3 CREST_NIGHT = vec3(0.46, 0.80, 1.0), TRAIL_NIGHT = vec3(0.12, 0.40, 0.86);

// Width of the crest where it is thin and thick, and of the shortest and the longest strand behind it.
const float THIN = 2.0, THICK = 9.0, SHORT = 170.0, LONG = 300.0;

// The haze lies over the land, not in the sky.
const float HAZE = 0.4, HAZE_TOP = 190.0;

vec4 paint() {
    vec2 at = floor(spot) + 0.5;
    if (at.y < 0.0) return vec4(0.0);
    bool left = at.x < _HealFront.x;
    float inside = _HealFront.y - abs(at.x - _HealFront.x) + lean(at.y, left, _HealFront.y);

    // Strands lie along the wind.
    float strand = hills(vec2(at.y / 24.0, (at.x + (left ? 0.4 : -0.4) * _HealFront.y) / 90.0));
    float reach = mix(SHORT, LONG, strand * strand), bright = mix(THIN, THICK, hills(at.y / 19.0 + _HealFront.y / 60.0));
    bool crested = inside < bright;
    float light = inside < 0.0 ? 0.0 : crested ? 1.0 : mix(0.5, 0.6, _Daylight) * max(1.0 - inside / reach, 0.0);
    light = woven(ivec2(at), light, 14.0) * _HealFront.w;

    float low = HAZE * clamp(1.0 - at.y / HAZE_TOP, 0.0, 1.0);
    vec4 haze = inside > 0.0 ? vec4(_GoodHaze.rgb, low * (1.0 - share)) : vec4(_SickHaze.rgb, low * share);
    vec3 crest = shown(crested ? mix(CREST_NIGHT, CREST, _Daylight) : mix(TRAIL_NIGHT, TRAIL, _Daylight));
    float all = light + haze.a * (1.0 - light);
    return vec4((crest * light + haze.rgb * haze.a * (1.0 - light)) / max(all, 0.001), all);
}
