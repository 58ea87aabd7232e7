// Where a boss's spit has struck a hull: a white flash at the point, a ring that runs out over the plates, and a pink stain
// that is eaten away in specks. It lies over the hull's own picture and takes only its shape and its highlights.
uniform vec4 _Center = vec4(0);

// Seconds since the hit; below 0 nothing is drawn.
uniform float _HitT = -1;

const float LASTS = 1.5;

// Pixels: the ring's reach and thickness, and the stain's radius.
const float REACH = 150.0, RING = 9.0, STAIN = 44.0;

const vec3 HOT = vec3(1.0, 0.9, 0.96), PINK = vec3(1.0, 0.2, 0.55), DEEP = vec3(0.45, 0.02, 0.25);

float speck(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.547); }

vec4 paint() {
    vec4 hull = picture();
    if (_HitT < 0.0 || hull.a == 0.0) discard;
    vec2 off = floor(spot - _Center.xy);
    float age = _HitT / LASTS, far = length(off), grain = speck(floor(off / 2.0));

    float front = REACH * (1.0 - pow(1.0 - min(age * 1.6, 1.0), 2.0));
    float ring = max(0.0, 1.0 - abs(far - front + grain * 4.0) / RING) * max(0.0, 1.0 - age * 1.6);
    float flash = max(0.0, 1.0 - far / (STAIN * 1.6)) * max(0.0, 1.0 - age * 5.0) * 2.0;
    float stain = max(0.0, 1.0 - far / STAIN) * 1.6 - grain * 0.5 - age * age * 1.6;

    float glow = floor(clamp(max(max(ring, flash), stain * 0.75), 0.0, 1.0) * 5.0) / 5.0;
    float heat = glow + luma(hull.rgb);
    vec3 colour = heat < 0.6 ? mix(DEEP, PINK, heat / 0.6) : mix(PINK, HOT, min((heat - 0.6) / 0.5, 1.0));
    return vec4(colour, glow * hull.a * tint.a);
}
