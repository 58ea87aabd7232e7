// The living field of an outpost's portal: a crimson whirl that draws inward, in whole pixels and nine colours.
// The sprite only says where it may be; its pivot is the middle of its foot.
#shader Morrowgate/PortalField

uniform float _T = 0, _Night = 0;
uniform vec4 _Grow;    // half width, half height, the height of the middle, in pixels; how far it is open

const vec3 SHADES[9] = vec3[](vec3(22, 4, 18), vec3(40, 6, 28), vec3(66, 9, 42), vec3(100, 14, 58), vec3(142, 20, 74),
    vec3(188, 34, 92), vec3(228, 62, 118), vec3(252, 116, 162), vec3(255, 190, 216));
const float EYE_ABOVE = 0.1, ARMS = 3.0;

float hash(vec2 at) { return fract(sin(dot(mod(at, 289.0), vec2(12.9898, 78.233))) * 43758.5453); }

float noise(vec2 at) {
    vec2 cell = floor(at), k = smoothstep(0.0, 1.0, at - cell);
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), k.x), mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), k.x), k.y);
}

// Specks that are carried round and in. "far" is 0 in the eye of the whirl and 1 at the rim.
float specks(float angle, float far, float pixels) {
    vec2 lane = vec2((angle / (2.0 * PI) + far * 0.45 + _T * 0.05) * 18.0, far * 7.0 + _T * 0.9), cell = floor(lane);
    cell.x = mod(cell.x, 18.0);
    vec2 off = (fract(lane) - 0.25 - 0.5 * vec2(hash(cell + 7.0), hash(cell + 31.0))) * vec2(far * pixels * 0.35, pixels / 7.0);
    return hash(cell) < 0.3 && length(off) < 0.8 ? smoothstep(0.1, 0.5, far) : 0.0;
}

vec4 paint() {
    vec2 extent = vec2(textureSize(_MainTex, 0)), cell = floor(uv * extent), at = cell + 0.5 - vec2(extent.x / 2.0, _Grow.z);
    vec2 oval = at / _Grow.xy, whirl = oval - vec2(0.0, EYE_ABOVE);
    float around = atan(oval.x, oval.y), angle = atan(whirl.y, whirl.x), far = length(whirl);

    // Pixels inside the rim, which ripples.
    float ripple = 0.8 * sin(around * 9.0 + _T * 3.1) + 0.6 * sin(around * 14.0 - _T * 4.3);
    float inside = (1.0 - length(oval)) * length(at) / max(length(oval), 0.001) + ripple * min(1.0, _Grow.x / 12.0);
    if (inside < 0.0 || picture().a < 0.5) return vec4(0.0);

    float boil = noise(at * 0.11 + vec2(0.0, -_T * 0.7)) + 0.5 * noise(at * 0.23 + _T * 0.5);
    float arm = pow(0.5 + 0.5 * sin(angle * ARMS + sqrt(far) * 15.0 + _T * 2.4 + 1.7 * boil), 2.0);
    float shade = 0.8 + far * 2.3 + arm * min(3.2, far * 7.0) + 3.0 * exp(-inside / 3.5);

    // A field that is still opening is hotter; at night its depths are darker.
    shade += 2.0 * (1.0 - min(_Grow.w, 1.0)) - 0.2 * _Night + 0.3 * (mod(cell.x + cell.y, 2.0) - 0.5);
    shade = max(min(shade, 7.0), 7.6 * specks(angle, far, _Grow.y));
    if (inside < 1.0) shade = 7.3 + ripple * 0.5;
    vec3 color = toLinear(SHADES[int(clamp(shade + 0.5, 0.0, 8.0))] / 255.0);

    // Light blends strongly in dark colours, so the field lets through less than its alpha would.
    return vec4(color, 1.0 - pow(1.0 - tint.a, 2.2));
}
