// Sand that the rising oracle throws. Each square knows when and where it starts, and finds its place by the clock.
#vertex
uniform float _T = 0;    // seconds since the oracle woke
flat out float dusty;
flat out vec3 puff;      // a cloud's middle and radius
flat out vec4 lumps;     // sizes of its four lumps, 0 to 1

const float GRAVITY = 150.0;

// channel1: birth, life, size and kind (2 is dust). channel2: start and speed.
void move() {
    float age = _T - channel1.x, share = age / channel1.y;
    dusty = step(1.5, channel1.w);
    vec2 middle = channel2.xy + channel2.zw * age - vec2(0.0, (1.0 - dusty) * 0.5 * GRAVITY * age * age);

    // Dust swells and shrinks again. High up it stays small, or it would hide the oracle.
    float swell = (1.6 + share) * sin(3.14159 * clamp(share, 0.0, 1.0)) * (1.0 - 0.8 * smoothstep(20.0, 110.0, middle.y));
    float side = age < 0.0 || share > 1.0 ? 0.0 : channel1.z * mix(1.0, swell, dusty);
    at.xy = floor(middle - 0.5 * side) + channel0.xy * side;
    puff = vec3(floor(middle), 0.5 * side);
    lumps = fract(sin(channel1.x * 91.0 + vec4(0.0, 7.0, 14.0, 21.0)) * 437.5);
}

#fragment
#include Light
#include LitFrom
flat in float dusty;
flat in vec3 puff;
flat in vec4 lumps;

const vec3 DUST[3] = vec3[3](vec3(0.83, 0.60, 0.42), vec3(0.93, 0.73, 0.54), vec3(1.0, 0.87, 0.70));

// Whether a cloud of four round lumps covers a place, given in radii from its middle.
bool covers(vec2 at) {
    for (int i = 0; i < 4; i++)
        if (length(at - vec2(0.36 * float(i) - 0.54, 0.35 * lumps[i] - 0.2)) < 0.25 + 0.2 * lumps[i]) return true;
    return false;
}

// Dust rolls in solid billows, lit from the upper left, which shrink until they are gone.
vec4 paint() {
    vec2 away = (floor(spot.xy) + 0.5 - puff.xy) / puff.z;
    if (spot.y < 0.0 || dusty > 0.5 && !covers(away)) return vec4(0.0);
    int tone = !covers(away + vec2(-0.1, 0.16)) ? 2 : covers(away - vec2(0.0, 0.3)) ? 1 : 0;
    return vec4(toLinear(dusty > 0.5 ? DUST[tone] : tint.rgb * vec3(1.2, 1.05, 1.0)) * lit(), 1.0);
}
