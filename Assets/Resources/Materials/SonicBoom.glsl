// A sonic boom: a bell of mist that grows back from the rocket's nose and tears into threads, and rings that run away from it.
#shader Morrowgate/SonicBoom
#include Weave

uniform sampler2D _BNoise;
uniform vec4 _BAge;    // seconds; the picture's width and height; pixels from its upper edge down to the nose

const float LIFE = 0.75;
const vec3 MIST = vec3(0.96, 0.98, 1.0), SHADE = vec3(0.66, 0.76, 0.92);

float noise(vec2 at) { return texture(_BNoise, at / 256.0).r; }

// "at" counts pixels aside from the nose and down from it; "k" is the share of the boom's life that is over.
float bell(vec2 at, float k) {
    float down = at.y - 150.0 * k * k, reach = mix(50.0, 330.0, sqrt(k));
    if (down < 0.0) return 0.0;
    float across = at.x / (mix(6.0, 11.0, k) * sqrt(down) + 1.0), thread = noise(vec2(across * 70.0, down * 0.06 - k * 30.0));
    if (abs(across) > 1.0) return 0.0;
    float skirt = 1.0 - down / (reach * (0.55 + 0.6 * thread));
    return clamp(skirt * 1.6, 0.0, 1.0) * (0.3 + 0.7 * across * across) * (1.25 - k - k * thread * 0.5);
}

float ring(vec2 at, float k, float down) {
    if (k <= 0.0) return 0.0;
    float radius = 250.0 * (1.0 - pow(1.0 - k, 3.0));
    vec2 away = vec2(at.x, (at.y - down - 220.0 * k) * 4.0);
    float band = 1.0 - abs(length(away) - radius) / mix(18.0, 9.0, k);
    return clamp(band * 1.5, 0.0, 1.0) * (1.0 - k) * (0.6 + 0.8 * noise(at * vec2(0.7, 2.0)));
}

#pass replace
vec4 paint() {
    vec2 cell = floor(uv * _BAge.yz), at = vec2(cell.x + 0.5 - _BAge.y / 2.0, _BAge.z - _BAge.w - cell.y);
    float k = _BAge.x / LIFE;
    float mist = max(bell(at, k), max(ring(at, k, 50.0), ring(at, (k - 0.2) / 0.8, 130.0)));
    mist = woven(ivec2(cell), clamp(mist * (1.0 - smoothstep(0.8, 1.0, k)), 0.0, 1.0), 5.0);
    return vec4(shown(mix(SHADE, MIST, mist)), 0.9 * mist);
}
