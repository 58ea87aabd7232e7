// Lying snow: a white crust over a body that turns blue downwards, with slopes lit from the upper left and shaded to the right.
#include Weave
#include SnowLight

uniform sampler2D _HeightTex;

// The strip's height, the column of its first texel, its opacity.
uniform vec4 _Pile;
uniform float _Diamond;

const vec3 CRUST = vec3(0.96, 0.98, 1.0), BODY = vec3(0.8, 0.86, 0.95), SHADE = vec3(0.56, 0.66, 0.85),
    DEEP = vec3(0.42, 0.52, 0.74);

float height(float x) {
    return texelFetch(_HeightTex, ivec2(clamp(int(x - _Pile.y), 0, textureSize(_HeightTex, 0).x - 1), 0), 0).r;
}

vec4 paint() {
    vec2 cell = floor(spot);
    float top = 0.4 * height(cell.x) + 0.3 * (height(cell.x - 1.0) + height(cell.x + 1.0)),
        under = floor(top + 0.5) - cell.y - 1.0;
    if (under < 0.0) discard;
    float slope = (height(cell.x + 4.0) + height(cell.x + 2.0) - height(cell.x - 2.0) - height(cell.x - 4.0)) / 12.0;
    float lee = clamp(-slope * 1.2, -0.3, 0.6) * clamp(1.0 - under / (4.0 + 14.0 * abs(slope)), 0.0, 1.0);

    // The wind has combed it into long layers.
    float layers = hills(vec2(cell.x / 38.0, (cell.y + 5.0 * hills(cell.x / 47.0)) / 2.6)) - 0.5;
    float shade = (0.2 + 0.3 * smoothstep(0.0, 26.0, under) + 0.5 * layers) * smoothstep(-2.0, 5.0, cell.y) + lee;
    shade = under < 1.0 ? 0.5 * lee : shade * smoothstep(0.0, 4.0, under + 4.0 * lee);
    shade = 3.0 * woven(ivec2(cell), clamp(shade, 0.0, 1.0), 4.0);
    vec3 snow = mix(mix(mix(CRUST, BODY, min(shade, 1.0)), SHADE, clamp(shade - 1.0, 0.0, 1.0)), DEEP, max(shade - 2.0, 0.0));
    if (chance(mod(cell, 509.0)) > 0.994 - 0.02 * _Diamond) snow = vec3(1.15);
    return vec4(snow * snowLight(1.0), _Pile.z);
}
