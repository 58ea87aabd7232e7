// The explosion of a rocket: a star, a hot core and fire balls, each a square of one mesh that lives by itself.
uniform float _T = 0;    // seconds since it began
#include Weave

#vertex
flat out vec2 middle;
flat out vec4 when, look;

void move() {
    middle = floor(channel0.xy) + 0.5;
    when = channel1;    // delay, life, radius or length of the rays, 0 for the star and 1 for a ball
    look = channel2;    // seed, 1 on a creature, height of the ground, how far it rises
}

#fragment
flat in vec2 middle;
flat in vec4 when, look;

// From the hottest to cold smoke: fire, and what bursts out of a creature.
const vec3 FIRE[6] = vec3[](vec3(1, 0.99, 0.9), vec3(1, 0.87, 0.5), vec3(1, 0.64, 0.24), vec3(0.88, 0.35, 0.15), vec3(0.5, 0.16, 0.12), vec3(0.17, 0.14, 0.17));
const vec3 GORE[6] = vec3[](vec3(1, 0.97, 0.93), vec3(1, 0.8, 0.72), vec3(1, 0.5, 0.6), vec3(0.81, 0.12, 0.44), vec3(0.46, 0.05, 0.27), vec3(0.19, 0.09, 0.16));

vec4 glow(float cold) {
    int step = clamp(int(cold * 6.0), 0, 5);
    return vec4(toLinear(look.y > 0.5 ? GORE[step] : FIRE[step]), 1);
}

vec4 star(vec2 p, float age) {
    float turn = atan(p.y, p.x) / (2.0 * PI) * 9.0 + look.x, ray = floor(turn), far = length(p);
    float reach = when.z * (0.45 + 0.55 * chance(ray + look.x)) * (0.6 + 0.4 * sqrt(age));
    float aside = abs(turn - ray - 0.5) / 9.0 * 2.0 * PI * far;
    if (far > reach || aside > 2.2 * (1.0 - far / reach) * (1.0 - 0.6 * age) + 0.3) discard;
    return glow(0.4 * far / reach + 0.15 * age);
}

vec4 ball(vec2 p, float age) {
    p.y -= floor(look.w * (1.0 - (1.0 - age) * (1.0 - age)));
    float grown = 1.0 - (1.0 - age) * (1.0 - age), r = when.z * (0.6 + 0.75 * grown), far = length(p) / r;
    float curls = hills(p / (2.0 + 1.5 * grown) + look.x * 3.7 + vec2(0, -3.0 * age));
    if (far > 0.8 + 0.4 * curls || curls + 0.5 * (1.0 - far) < 1.9 * age - 0.85) discard;
    return glow(0.95 * age + 0.4 * far * far + 0.35 * (0.5 - curls));
}

vec4 paint() {
    float age = (_T - when.x) / when.y;
    if (age < 0.0 || age >= 1.0 || spot.y < look.z) discard;
    vec2 p = floor(spot) + 0.5 - middle;
    return when.w < 0.5 ? star(p, age) : ball(p, age);
}
