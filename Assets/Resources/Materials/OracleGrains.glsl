// Sand that the rising oracle throws. Each square knows when and where it starts, and finds its place by the clock.
#vertex
uniform float _T = 0;    // seconds since the oracle woke
flat out float dusty;
out vec2 away;           // from the square's middle, −1 to 1

const float GRAVITY = 150.0;

// channel1: birth, life, size and kind (2 is dust). channel2: start and speed.
void move() {
    float age = _T - channel1.x, share = age / channel1.y;
    dusty = step(1.5, channel1.w);
    vec2 middle = channel2.xy + channel2.zw * age - vec2(0.0, (1.0 - dusty) * 0.5 * GRAVITY * age * age);
    float side = age < 0.0 || share > 1.0 ? 0.0 : channel1.z * (1.0 + dusty * (0.6 + share));
    at.xy = floor(middle - 0.5 * side) + channel0.xy * side;
    away = channel0.xy * 2.0 - 1.0;
    tint.a *= mix(min(5.0 * (1.0 - share), 1.0), sin(3.14159 * clamp(share, 0.0, 1.0)), dusty);
}

#fragment
#include Light
#include LitFrom
flat in float dusty;
in vec2 away;

vec4 paint() {
    float soft = mix(1.0, 1.0 - smoothstep(0.2, 1.0, length(away)), dusty);
    return vec4(tint.rgb * lit(), tint.a * soft * step(0.0, spot.y));
}
