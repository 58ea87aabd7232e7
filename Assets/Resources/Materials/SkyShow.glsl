// Shows the picture of a view's clouds before the sky. The second pass blurs such a picture in one direction.
#cells sky
uniform sampler2D _SkyTex;
uniform float _Fade = 1;

// A texel's step in that direction, the width of the blur, and how many texels it reaches.
uniform vec4 _Blur;

#pass premultiplied
vec4 paint() { return texture(_SkyTex, uv) * _Fade; }

#pass replace
vec4 paint() {
    vec4 sum = vec4(0.0);
    float weights = 0.0;
    for (float i = -_Blur.w; i <= _Blur.w; i++) {
        float weight = exp(-0.5 * i * i / (_Blur.z * _Blur.z));
        sum += weight * textureLod(_SkyTex, uv + i * _Blur.xy, 0.0);
        weights += weight;
    }
    return sum / weights;
}
