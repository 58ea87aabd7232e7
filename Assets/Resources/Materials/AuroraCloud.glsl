// A small curtain of northern lights: a bright, waving hem, and rays above it that go from green to violet.
#include Weave

// Its light, its width, the height of its hem, and the length of its rays.
uniform vec4 _CloudA;

// Its middle, a seed, the share of its width that it has now, and how far it has faded.
uniform vec4 _CloudB;

// Seconds since its release.
uniform float _CloudT;

const vec3 HEM = vec3(0.76, 1.0, 0.85), GREEN = vec3(0.06, 0.76, 0.3), VIOLET = vec3(0.3, 0.06, 0.8), ROSE = vec3(1.0, 0.3, 0.67);

#pass premultiplied
vec4 paint() {
    vec2 at = floor(spot.xy) + 0.5;
    float clock = _CloudT + _CloudB.y, fade = _CloudB.w;
    float x = (at.x - _CloudB.x) / _CloudB.z, side = abs(x) / (_CloudA.y * 0.5);
    float ends = 1.0 - smoothstep(0.65, 1.2, side);

    float hem = 4.0 * sin(x * 0.06 + clock * 1.1) + 2.0 * sin(x * 0.15 - clock * 1.7) + 6.0 * side * side + 24.0 * fade * fade;
    float up = at.y - _CloudA.z - hem;
    float rays = 0.6 * hills(vec2(x * 0.3 + clock * 0.8, clock * 0.6)) + 0.4 * hills(vec2(x * 0.08 - clock * 0.5, 7.0));
    float high = up / (_CloudA.w * _CloudB.z * (0.35 + 0.95 * rays) * (0.5 + 0.5 * ends));

    float body = up < 0.0 ? exp(up * 0.45) : pow(max(1.0 - high, 0.0), 1.4);
    float light = body * (0.45 + 0.7 * rays) * ends * _CloudA.x * (1.0 - smoothstep(0.0, 0.5 + 0.5 * rays, fade));
    light = woven(ivec2(floor(at)), min(light, 1.0), 7.0);

    vec3 hue = mix(mix(HEM, GREEN, smoothstep(0.0, 0.14, high)), VIOLET, smoothstep(0.3, 0.75, high));
    return vec4((up < -1.0 ? ROSE : hue) * light * 0.85, light * 0.65);
}
