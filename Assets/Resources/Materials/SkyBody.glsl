// A planet by day and night: its light is added to the air's in front of it, so that its dark side melts into the sky.
#cells sky
uniform vec4 _SkyBot, _BlueBot, _RedBot;
uniform float _Oxygen = 0, _RedK = 0, _Cloud = 0, _Dust = 0, _Eclipse = 0;

// The air behind it as it was painted, and where that picture lies in the world: its lower left corner, and 1 by its size.
uniform sampler2D _SkyTex;
uniform vec4 _SkyPlace = vec4(0, 0, 1, 1);
uniform float _RealSky = 0;

// How much of the view is space; the last is the share of the planet's colour that turns into the air's.
uniform vec4 _Air = vec4(0, 0, 0, 0.8);

// The least light that it has at night.
const vec3 NIGHT = vec3(0.33, 0.44, 0.63);

vec4 paint() {
    vec4 c = picture();
    vec3 sky = mix(mix(_SkyBot.rgb, _BlueBot.rgb, _Oxygen), _RedBot.rgb, _RedK);
    if (_RealSky > 0.5) sky = texture(_SkyTex, (spot - _SkyPlace.xy) * _SkyPlace.zw).rgb;
    vec3 face = toLinear(mix(toGamma(c.rgb), max(toGamma(sky), NIGHT), 0.6 * _Air.w));

    // Even a bright day doesn't hide it wholly, and from space nothing does.
    float air = 1.0 - _Air.x, hidden = max(_Cloud, _Dust);
    float seen = 0.85 * pow(tint.a, 0.4) * (1.0 - 0.9 * air * hidden) * (1.0 - 0.6 * air * _Eclipse);
    vec4 body = vec4(face * tint.rgb, c.a * seen);

    // By day it is a flat crescent with its ring, a little brighter than the air; no star shines through its dark side.
    float day = clamp(1.6 * (1.0 - tint.a), 0.0, 1.0) * (1.0 - hidden) * smoothstep(0.2, 0.4, luma(toGamma(sky))) * air;
    vec3 pale = toGamma(sky) + 0.07 * step(0.45, c.a);
    return mix(body, vec4(toLinear(pale), step(0.02, c.a)), day);
}
