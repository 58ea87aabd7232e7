// The mound over the rising oracle. A column of the profile holds the full mound, the thin drape, and how late it erodes.
#include Light
#include LitFrom
uniform sampler2D _Profile;
uniform vec4 _Size;
uniform float _Erode = 0;

// How much of the fallen sand lies around the foot, and how fast sand runs down the slopes.
uniform float _Apron = 0;
uniform float _Crumble = 0;

const vec3 TONES[4] = vec3[4](vec3(164, 98, 76), vec3(220, 152, 102), vec3(246, 192, 138), vec3(255, 228, 186));

float hash(vec2 p) { return fract(sin(dot(p, vec2(12.9898, 78.233))) * 43758.547); }

float hills(float x) { return mix(hash(vec2(floor(x))), hash(vec2(floor(x) + 1.0)), smoothstep(0.0, 1.0, fract(x))); }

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
    float winding = at.x + min(deep * 0.2, 12.0) * sin(at.y * 0.045), wide = 3.0 + deep * 0.3;
    bool lee = surface(winding + wide) < surface(winding - wide);

    // Ribs of sand fan out from the top, and tongues slide down between them.
    float middle = 0.5 * _Size.x, down = surface(middle) - at.y + 30.0;
    float fan = 9.0 * (at.x - middle) / down + 0.35 * sin(at.y * 0.07), rib = hills(fan);
    float tone = lee ? 1.0 : 2.0;
    if (rib < 0.3) tone -= 1.0;
    float lane = floor(fan * 1.5), aside = abs(fract(fan * 1.5) - 0.5) * 2.0;
    float slide = fract(down / 70.0 - _Erode * 9.0 + hash(vec2(lane, 3.0)) + 0.12 * aside * aside);
    if (hash(vec2(lane, 1.0)) < 0.6 * _Crumble && slide > 0.6 && aside < 0.8) tone += 1.0;
    if (deep < 1.5) tone += 1.0;
    return vec4(toLinear(TONES[int(clamp(tone, 0.0, 3.0))] / 255.0) * lit(), 1.0);
}
