// The mound over the rising oracle. A column of the profile holds the full mound, the thin drape, and how late it erodes.
#include Light
#include LitFrom
#include Dither
uniform sampler2D _Profile;
uniform vec4 _Size;
uniform float _Erode = 0;

// How much of the fallen sand lies around the foot, and how fast sand runs down the slopes.
uniform float _Apron = 0;
uniform float _Crumble = 0;

const vec3 TONES[4] = vec3[4](vec3(164, 98, 76), vec3(220, 152, 102), vec3(246, 192, 138), vec3(255, 228, 186));

float hash(vec2 p) { return fract(sin(dot(p, vec2(12.9898, 78.233))) * 43758.547); }

float surface(float column) {
    vec3 here = texelFetch(_Profile, ivec2(clamp(column, 0.0, _Size.x - 1.0), 0), 0).rgb;
    float q = clamp(1.25 * _Erode - 0.25 * here.b, 0.0, 1.0), aside = column / _Size.x * 2.0 - 1.0;
    float heap = q < 0.6 ? mix(here.r, here.g, smoothstep(0.0, 0.6, q)) : here.g * (1.0 - smoothstep(0.6, 1.0, q));
    return max(heap, _Apron * (11.0 + 8.0 * here.b) * (1.0 - smoothstep(0.3, 0.9, abs(aside))));
}

vec4 paint() {
    vec2 at = floor(uv * _Size.xy);
    float top = surface(at.x), deep = top - at.y;
    if (deep < 0.5 || spot.y < 0.0) return vec4(0.0);

    // Slopes that face left are lit; the ridge between light and shade winds down the mound.
    float winding = at.x + min(deep * 0.2, 9.0) * sin(at.y * 0.045), wide = 3.0 + deep * 0.3;
    float slope = (surface(winding + wide) - surface(winding - wide)) / (2.0 * wide);
    float tone = 1.45 + clamp(slope * 1.6, -0.75, 0.6) - 0.5 * smoothstep(0.0, 150.0, deep);
    float ripple = fract((deep + 3.0 * sin(at.x * 0.06 + at.y * 0.02)) / 11.0);
    if (ripple < 0.1 && sin(at.x * 0.035 + floor(deep / 11.0) * 2.4) > -0.2) tone -= 0.6;

    // Rills of sand run down.
    float rill = hash(vec2(at.x, 1.0));
    if (rill < 0.22 * _Crumble && fract(at.y / 46.0 + _Erode * (9.0 + 30.0 * rill) + rill * 50.0) < 0.3) tone += 0.8;
    if (deep < 1.5) tone += 1.0;
    int shade = int(clamp(tone + 0.5 + (dither(ivec2(at)) - 0.5) * 0.4, 0.0, 3.0));
    return vec4(toLinear(TONES[shade] / 255.0) * lit(), 1.0);
}
