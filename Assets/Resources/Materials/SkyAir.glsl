// The sky where SkyReal.glsl has painted its air already: only the sun's disc is missing in that.
#cells sky
#include Air

#vertex
void move() { airAtCorners(); }

#fragment
uniform sampler2D _SkyTex;

#pass replace
vec4 paint() {
    vec4 sky = texture(_SkyTex, uv);
    vec3 disc = mix(sqrt(sky.rgb), discAt(sky.a), sunShine());
    return vec4(sky.a < 1.0 ? disc * disc : sky.rgb, 1.0);
}
