// The doctor pet's beam: a white thread with a pink and a turquoise strand wound around it, and a pulse where it ends.

// The needle's tip, and the patient.
uniform vec4 _BeamA;

// Its strength, the share of the way that it has come, and the clock.
uniform vec4 _BeamB;

const vec3 PINK = vec3(1.0, 0.1, 0.4), TURQUOISE = vec3(0.06, 0.79, 0.72);

float thread(float off) { return 1.0 - smoothstep(0.35, 0.95, abs(off)); }

#pass premultiplied
vec4 paint() {
    vec2 at = floor(spot.xy) + 0.5 - _BeamA.xy, way = _BeamA.zw - _BeamA.xy;
    float whole = max(length(way), 1.0), reach = whole * _BeamB.y, clock = _BeamB.z;
    vec2 ahead = way / whole;
    float along = dot(at, ahead), aside = dot(at, vec2(-ahead.y, ahead.x));
    float within = step(0.0, along) * step(along, reach);

    float belly = sqrt(max(sin(PI * along / whole), 0.0));
    float swing = 3.5 * belly * sin(along * 0.24 - clock * 9.0);
    float pink = thread(aside - swing) * within, turquoise = thread(aside + swing) * within;
    float core = thread(aside) * within * (0.65 + 0.35 * sin(along * 0.5 - clock * 16.0));

    float end = length(at - ahead * reach), pulse = fract(clock * 1.6);
    float ring = thread(end - 3.0 - 9.0 * pulse) * (1.0 - pulse) * step(0.99, _BeamB.y);
    float spark = 1.0 - smoothstep(1.0, 3.0, min(end, length(at) * 1.6));
    float haze = 0.16 * exp(-aside * aside / 22.0) * within * belly + 0.3 * exp(-end * end / 50.0);

    vec3 light = PINK * (pink + ring) + TURQUOISE * (turquoise + haze) + vec3(core + spark);
    return vec4(min(light, 1.0), 0.8 * min(pink + turquoise + ring + core + spark, 1.0)) * _BeamB.x;
}
