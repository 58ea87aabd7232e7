// The northern lights: curtains with a bright, folded hem, and rays that rise from it and turn from green to red.
#include Weave

uniform sampler2D _NoiseTex;
uniform float _T;
uniform vec4 _View;      // how far the view is shifted, and its half size
uniform vec4 _Look;      // its share of the camera's movement, the size of its pixels, its steps of light, and its brightness
uniform vec4 _Shape;     // the height of the hem in half views, its wave, the length of the rays, and their strength
uniform vec4 _Motion;    // how fast it moves, how deep it folds, a seed, and how many curtains there are
uniform vec4 _Green, _Edge, _Top;
uniform float _Smooth = 1, _Height = 1;

float noise(float x, float y) { return textureLod(_NoiseTex, vec2(x, y), 0.0).r; }

// A place is counted in half heights of the view, from its middle.
vec3 curtain(vec2 at, float number) {
    float t = _T * _Motion.x, own = _Motion.z + 2.7 * number;

    // Where the curtain turns towards the eye, more of it lies behind a pixel.
    float turn = at.x * 2.6 + t * 0.13 + own, along = at.x + 0.3 * _Motion.y * sin(turn);
    float deep = 1.0 + 0.55 * _Motion.y * cos(turn);
    float wave = 0.42 * sin(along * 1.5 - t * 0.11 + own * 3.0) + 0.2 * sin(along * 4.1 + t * 0.19 + own)
        + 0.06 * sin(along * 9.3 - t * 0.4);
    float up = (at.y - _Shape.x - 0.12 - 0.21 * number - _Shape.y * wave) / _Height;
    if (up < -0.12) return vec3(0.0);

    float slant = along + 0.07 * up * at.x;
    float rays = 0.55 * noise(slant * 0.9 + t * 0.012, own + t * 0.011) + 0.45 * noise(slant * 2.7 - t * 0.03, own * 1.7 + t * 0.023);
    rays = mix(0.55, smoothstep(0.25, 0.78, rays), _Shape.w);
    float there = smoothstep(0.2, 0.62, noise(along * 0.06 + t * 0.003, own * 0.37));
    float high = up / (_Shape.z * (0.45 + 0.9 * rays)), left = max(1.0 - high, 0.0);
    float body = up < 0.0 ? exp(up * 60.0) : left * left * (0.35 + 0.65 * exp(-high * 5.0));
    vec3 hue = mix(mix(_Edge.rgb, _Green.rgb, smoothstep(-0.022, 0.004, up)), 1.6 * _Top.rgb + vec3(0.0, 0.0, 0.5), smoothstep(0.25, 0.95, high));
    float glow = 0.03 * smoothstep(-0.12, 0.03, up) * max(1.0 - up / _Shape.z, 0.0);
    return (hue * body * (0.3 + 0.9 * rays) * deep + _Green.rgb * glow) * (0.2 + 0.8 * there) / (1.0 + 0.9 * number);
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
