// The sun's light in the air. The second pass traces the rays through the mask of what stands before the sun, into a small picture.
// The third finds out how the sun's disc is cut, for a picture of a single texel. The first adds the rays to the view, with a rim on
// those things and a flare where one of them cuts the disc.
#cells world
#both
uniform vec4 _Sun;         // its place in the world, the radius of its disc and that of its soft edge
uniform vec4 _MaskRect;    // the corner and size of the view, which the mask covers
uniform sampler2D _ShaftMask;
uniform float _Masked = 0;
uniform vec4 _Flare;       // its power and size, the cover at which it is strongest, and its glow

float blocked(vec2 at) { return _Masked * textureLod(_ShaftMask, (at - _MaskRect.xy) / _MaskRect.zw, 0.0).a; }

#fragment
#include Weave

uniform sampler2D _Traced, _Cut;
uniform vec4 _TracedRect;  // where the view was when its rays were traced
uniform vec4 _Source;      // the strength and radius of the glow around the disc, the length of the rays, and how they fall off
uniform vec4 _Soft;        // pixels by which a ray's edge is blurred, and how many more for each pixel from the sun
uniform vec4 _Rim;         // its power, width and reach, and its blur
uniform vec4 _Tint = vec4(1), _RimTint = vec4(1);
uniform float _Strength = 0, _Rays = 1, _Pixel = 0, _Steps = 16;

// The settings count pixels of the usual view.
float zoom() { return _MaskRect.w / 360.0; }

float falloff(float far) { return pow(max(1.0 - far / (_Source.z * zoom()), 0.0), _Source.w); }

#pass sum
float rim(vec2 at, vec2 toSun, float far) {
    float near = 1.0 - far / (_Rim.z * zoom());
    if (_Rim.x <= 0.0 || near <= 0.0) return 0.0;
    float beyond = 0.6 * blocked(at + toSun * _Rim.y * 0.6) + 0.4 * blocked(at + toSun * (_Rim.y + 0.5 * _Rim.w));
    return _Rim.x * near * near * max(blocked(at) - beyond, 0.0);
}

// Four long arms in whole pixels and flat tones: each has three, fainter towards the tip.
float flare(vec2 away, float far) {
    float near = 1.0 - far / (_Flare.y * zoom());
    float cut = _Flare.x * _Masked * texelFetch(_Cut, ivec2(0), 0).r;
    if (cut <= 0.0 || near <= 0.0) return 0.0;
    vec2 square = abs(floor(away) + 0.5);
    float part = floor(4.8 * near - 1.0), wide = part < 2.0 ? 1.0 : 2.0;
    float arm = part >= 0.0 && min(square.x, square.y) < wide ? 0.14 + 0.12 * part : 0.0;
    return cut * (arm + _Flare.w * 0.5 * pow(near, 7.0));
}

vec4 paint() {
    vec2 at = _Pixel > 0.5 ? floor(spot) + 0.5 : spot, away = at - _Sun.xy;
    float far = max(length(away), 0.001);
    if (far > max(_Source.z, max(_Rim.z, _Flare.y)) * zoom()) return vec4(0.0);

    // The picture holds the root of the light, which spares its faint parts from steps.
    float rays = _Masked > 0.5 ? textureLod(_Traced, (at - _TracedRect.xy) / _TracedRect.zw, 0.0).r : 0.5 * sqrt(falloff(far));
    if (_Pixel > 0.5) rays = woven(ivec2(floor(at)), rays, max(_Steps, 1.0));
    float light = 0.3 * _Rays * rays * rays + flare(away, far);
    return vec4((_Tint.rgb * light + _RimTint.rgb * 0.5 * rim(at, -away / far, far)) * _Strength, 0.0);
}

#pass replace
const int STEPS = 20;

vec4 paint() {
    vec2 at = _MaskRect.xy + uv * _MaskRect.zw, away = at - _Sun.xy;
    float far = max(length(away), 0.001), reach = falloff(far);
    if (reach <= 0.0) return vec4(0.0);

    // Light comes from the disc and the glow around it. What lies between there and here throws a shadow into the air.
    vec2 way = away / far, across = vec2(-way.y, way.x);
    float shine = 0.0, most = 0.0, jitter = chance(gl_FragCoord.xy), source = min(far, _Source.y);
    for (int i = 0; i < STEPS; i++) {
        float along = source * (float(i) + 0.5) / float(STEPS);
        float bright = 1.0 - smoothstep(_Sun.z, _Sun.w, along) + 2.0 * _Source.x * (1.0 - along / _Source.y);
        float blur = (fract(jitter + 0.618 * float(i)) - 0.5) * (_Soft.x + _Soft.y * along);
        shine += bright * (1.0 - blocked(_Sun.xy + way * along + across * blur));
        most += bright;
    }
    shine /= most;
    for (int i = 0; i < 4; i++) shine *= 1.0 - 0.16 * blocked(_Sun.xy + way * mix(source, far, (float(i) + jitter) / 4.0));

    // Dust makes spokes of it even in an empty sky.
    float spokes = 0.6 * hills(way * 4.5 + 9.0) + 0.4 * hills(way * 12.0 + 31.0);
    shine *= mix(0.8, 0.25 + 1.1 * spokes * spokes, smoothstep(_Sun.z, 3.0 * _Sun.w, far));

    // When an eclipse has put out the glow, the rays begin beside the planet and leave it black.
    shine *= max(smoothstep(_Sun.w, 1.4 * _Sun.w, far), smoothstep(0.05, 0.3, _Source.x));
    return vec4(sqrt(min(shine * reach * reach, 1.0)));
}

#pass replace
vec4 paint() {
    float cover = 0.0, middle = 0.0;
    for (int i = 0; i < 24; i++) {
        float aside = sqrt((float(i) + 0.5) / 24.0);
        float part = blocked(_Sun.xy + _Sun.z * aside * vec2(cos(2.4 * float(i)), sin(2.4 * float(i)))) / 24.0;
        cover += part;
        middle += part * 3.0 * (1.0 - aside);
    }
    float peak = clamp(_Flare.z, 0.05, 0.9);

    // It fades as the middle of the disc disappears.
    return vec4(smoothstep(0.0, peak, cover) * (1.0 - smoothstep(peak, 0.97, cover)) * (1.0 - smoothstep(0.05, 0.4, middle)));
}
