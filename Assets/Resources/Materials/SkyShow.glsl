// Shows the picture of a view's clouds before the sky. The second pass blurs such a picture in one direction.
uniform sampler2D _SkyTex;
uniform float _Fade = 1, _Smooth = 0;

// A texel's step in that direction, the width of the blur, and how many texels it reaches.
uniform vec4 _Blur;

#pass premultiplied
vec4 paint() {
    if (_Smooth < 0.5) return texture(_SkyTex, uv) * _Fade;
    vec2 cells = vec2(textureSize(_SkyTex, 0)), at = uv * cells - 0.5, part = fract(at);
    vec2 low = (floor(at) + 0.5) / cells, high = low + 1.0 / cells;
    vec4 below = mix(texture(_SkyTex, low), texture(_SkyTex, vec2(high.x, low.y)), part.x);
    vec4 above = mix(texture(_SkyTex, vec2(low.x, high.y)), texture(_SkyTex, high), part.x);
    return mix(below, above, part.y) * _Fade;
}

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
