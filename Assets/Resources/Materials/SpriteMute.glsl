// An unlit picture that loses its colour and some of its contrast: a thing that is there, but not to be had yet.
uniform float _Mute;

const vec3 SLATE = vec3(0.72, 0.84, 1.0);

vec4 paint() {
    vec4 c = picture() * tint;
    return vec4(mix(c.rgb, SLATE * (0.012 + 0.42 * luma(c.rgb)), _Mute), c.a);
}
