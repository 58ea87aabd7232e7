// A band of air so full of dust that what lies behind it blurs.
#include Behind

// The band's middle and half width, as shares of the screen; how many pixels it blurs; and the size of a pixel.
uniform vec4 _Band, _Texel;

vec4 paint() {
    vec2 at = onScreen();
    float near = 1.0 - smoothstep(0.0, 1.0, abs(at.x - _Band.x) / max(_Band.y, 0.001));
    if (near <= 0.0) return vec4(0.0);
    vec2 one = vec2(_Band.w, _Texel.y) * _Band.z * near;
    vec3 sum = behind(at).rgb * 2.0;
    for (int i = 0; i < 8; i++) {
        float turn = float(i) * PI / 4.0;
        sum += behind(at + one * vec2(cos(turn), sin(turn)) * (i % 2 == 0 ? 1.0 : 2.0)).rgb;
    }
    return vec4(sum / 10.0, min(near * 2.0, 1.0));
}
