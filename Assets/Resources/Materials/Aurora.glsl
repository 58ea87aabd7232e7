// The northern lights: curtains with a bright hem, and rays that rise from it and turn from green to violet. Where a curtain
// folds back, one looks along it, and it stands there as a pillar.
#include Weave

uniform sampler2D _NoiseTex;
uniform float _T;
uniform vec4 _View;      // how far the view is shifted, and its half size
uniform vec4 _Look;      // its share of the camera's movement, the size of its pixels, its steps of light, and its brightness
uniform vec4 _Shape;     // the height of the hem in half views, its wave, the length of the rays, and their strength
uniform vec4 _Motion;    // how fast it moves, how deep it folds, a seed, and how many curtains there are
uniform vec4 _Green, _Edge, _Top;
uniform float _Smooth = 1, _Height = 1;

// Folds in a unit's width, and what the thin upper air adds to the colour of the rays' ends.
const float FOLDS = 2.3;
const vec3 UPPER_AIR = vec3(0.02, 0.10, 1.0), PILLAR = vec3(0.10, 0.75, 0.80);

float noise(float x, float y) { return textureLod(_NoiseTex, vec2(x, y), 0.0).r; }

// A place is counted in half heights of the view, from its middle.
vec3 curtain(vec2 at, float number) {
    float t = _T * _Motion.x, own = _Motion.z + 2.7 * number;

    // How far along the curtain this place is, and how much of it lies behind one another there.
    float turn = t * 0.05 + own * 1.9, swing = 0.93 * min(_Motion.y, 1.0) / FOLDS;
    float along = at.x - swing * sin(FOLDS * at.x + turn);
    along = at.x - swing * sin(FOLDS * along + turn);
    float deep = min(1.0 / (1.0 + FOLDS * swing * cos(FOLDS * along + turn)), 8.0);
    float wave = 0.5 * sin(along * 1.5 - t * 0.05 + own * 3.0) + 0.22 * sin(along * 3.7 + t * 0.07 + own);
    float up = (at.y - _Shape.x - 0.12 - 0.21 * number - _Shape.y * wave) / _Height;
    if (up < -0.12) return vec3(0.0);

    float rays = 0.55 * noise(along * 0.9 + t * 0.012, own + t * 0.011) + 0.45 * noise(along * 2.7 - t * 0.03, own * 1.7 + t * 0.023);
    rays = mix(0.55, smoothstep(0.25, 0.78, rays), _Shape.w);
    float there = smoothstep(0.2, 0.62, noise(along * 0.06 + t * 0.003, own * 0.37));
    float pillar = clamp(0.16 * deep - 0.2, 0.0, 1.0);
    float high = up / (_Shape.z * (0.45 + 0.9 * rays + 2.0 * pillar)), left = max(1.0 - high, 0.0);
    float body = up < 0.0 ? exp(up * 60.0) : left * left * (0.35 + 0.65 * exp(-high * 5.0));
    vec3 hue = mix(_Green.rgb, 0.3 * _Top.rgb + UPPER_AIR, smoothstep(0.05, 0.55, high));
    hue = mix(hue, 0.4 * _Edge.rgb + _Green.rgb, smoothstep(0.0, -0.03, up));
    hue = mix(hue, PILLAR, 0.7 * pillar);
    return hue * body * (0.25 + 0.7 * rays) * deep * (0.2 + 0.8 * there) / (1.0 + 0.9 * number);
}

#pass sum
vec4 paint() {
    // Its rays stand in the columns of the art's pixels even when its light is smooth.
    float pixel = _Look.y * _View.w / 180.0;
    vec2 place = spot - vec2(eye.x * (1.0 - _Look.x), eye.y - _View.y), cell = floor(place / pixel);
    vec2 at = (cell + 0.5) * pixel / _View.w;
    if (_Smooth > 0.5) at.y = place.y / _View.w;
    if (at.y < _Shape.x - _Shape.y - 0.12 * _Height) return vec4(0.0);

    vec3 light = vec3(0.0);
    for (float number = 0.0; number < clamp(_Motion.w, 1.0, 3.0) - 0.5; number++) light += curtain(at, number);
    light = 1.0 - exp(-0.42 * _Look.w * light);
    float most = max(max(light.r, light.g), max(light.b, 0.0001));
    if (_Smooth < 0.5) light *= pow(woven(ivec2(cell), sqrt(most), max(_Look.z, 1.0)), 2.0) / most;
    return vec4(light, 0.0);
}
