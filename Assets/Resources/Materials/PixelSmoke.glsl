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

// Noise eats into the density. What is left is light where it faces the sky and dark underneath.
#pass replace
#include Dither
uniform sampler2D _SDens;
uniform sampler2D _SNoise;
uniform vec4 _SSize;        // the field's size, how far the noise has risen, how far the field has
uniform vec4 _STone[4];

const ivec2 TO_LIGHT = ivec2(-2, 3);
const float THINNEST = 0.1, THICK = 0.32, RIM = 10.0;

float noiseAt(ivec2 p) {
    float rows = 3.0 * _SSize.y;
    return texelFetch(_SNoise, ivec2(p.x, int(mod(float(p.y) - _SSize.z + 0.5, rows))), 0).r;
}

vec4 paint() {
    ivec2 p = ivec2(gl_FragCoord.xy), above = clamp(p + TO_LIGHT, ivec2(0), ivec2(_SSize.xy) - 1);
    float density = texelFetch(_SDens, p, 0).r, noise = noiseAt(p);
    float grain = dither(p + ivec2(0, int(_SSize.w))) - 0.5;

    // It thins out toward the field's sides and top, so that no straight edge shows.
    float rim = min(min(gl_FragCoord.x, _SSize.x - gl_FragCoord.x), _SSize.y - gl_FragCoord.y) / RIM;
    float body = min(density, rim * rim) * (0.15 + 2.6 * noise * noise);
    if (body < THINNEST * (1.0 + 0.9 * grain)) return vec4(0.0);

    float shade = texelFetch(_SDens, above, 0).r;
    float light = 1.5 * (density - shade) / (density + shade + 0.25) + 0.8 * (noise - noiseAt(above)) + 0.3 * (noise - 0.5);
    light += 0.08 * grain;
    vec3 tone = light > 0.15 ? _STone[3].rgb : light > -0.17 ? _STone[2].rgb : _STone[1].rgb;
    return vec4(toLinear(tone), body < THICK * (1.0 + 0.4 * grain) ? 0.5 : 0.92);
}
