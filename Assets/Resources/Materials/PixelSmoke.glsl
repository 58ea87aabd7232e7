// Big slow smoke. One unit is one pixel of the field.
#shader Morrowgate/PixelSmoke
#vertex
flat out vec4 puff;    // middle, density, one divided by the squared radius
void move() { puff = channel0; }
#fragment
flat in vec4 puff;

// A puff adds its density, which falls to nothing at 2.2 radii.
#pass sum
vec4 paint() {
    vec2 away = gl_FragCoord.xy - puff.xy;
    float near = max(1.0 - dot(away, away) * puff.w / 4.84, 0.0);
    return vec4(puff.z * near * near * near);
}

// The density is heaped up into billows, each light where it faces the sky and dark underneath, and so is the whole cloud.
#pass replace
#include Dither
uniform sampler2D _SDens;
uniform sampler2D _SNoise;
uniform vec4 _SSize;        // the field's size, how far the billows have risen, how far the field has
uniform vec4 _STone[4];

const ivec2 TO_SKY = ivec2(-4, 9);
const float CROWN = 0.32, CREASE = -0.4;
const vec3 SUNLIT = vec3(1.32, 1.29, 1.22), SHADED = vec3(0.74, 0.72, 0.8);
const float SHADES = 32.0, THINNEST = 0.1, THICK = 0.17, RIM = 10.0;

// How deep in a billow this place lies, and how far it faces the sky, from -1 to 1.
vec2 billow(ivec2 p) {
    float rows = 3.0 * _SSize.y;
    float both = texelFetch(_SNoise, ivec2(p.x, int(mod(float(p.y) - _SSize.z + 0.5, rows))), 0).r;
    return vec2(fract(both), 2.0 * floor(both) / SHADES - 1.0);
}

vec4 paint() {
    ivec2 p = ivec2(gl_FragCoord.xy);
    float density = texelFetch(_SDens, p, 0).r;
    vec2 ball = billow(p);

    // It thins out toward the field's sides and top, so that no straight edge shows.
    float rim = min(min(gl_FragCoord.x, _SSize.x - gl_FragCoord.x), _SSize.y - gl_FragCoord.y) / RIM;
    float body = min(density, rim * rim) * (0.4 + 1.2 * ball.x);
    if (body < THINNEST) return vec4(0.0);

    float above = texelFetch(_SDens, clamp(p + TO_SKY, ivec2(0), ivec2(_SSize.xy) - 1), 0).r;
    float light = 0.9 * (density - above) / (density + above + 0.25) + 0.5 * ball.y;
    vec3 tone = light > 0.16 ? _STone[3].rgb : light > -0.24 ? _STone[2].rgb : _STone[1].rgb;

    // The crown of a billow catches the sun, and between two of them it is darkest.
    if (light > CROWN) tone *= SUNLIT;
    else if (light < CREASE) tone *= SHADED;
    float grain = dither(p + ivec2(0, int(_SSize.w))) - 0.5;
    return vec4(toLinear(tone), body < THICK * (1.0 + 0.4 * grain) ? 0.55 : 0.96);
}
