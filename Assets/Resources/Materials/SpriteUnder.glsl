// What a burrowing creature shows in the soil: its shape in one dark colour with a bright line along its back, and nothing above
// the ground.
uniform vec4 _Dark = vec4(0.005, 0.002, 0.0003, 1);
uniform float _Alpha = 0.55;
uniform vec4 _Back = vec4(0.2, 0.12, 0.08, 1);
uniform float _GroundY = 0;

// 0: the sprite's own shape. 1: lumps melted into one mass, over the sprite's one-channel mask. 2: a chain of capsules.
uniform float _Blob = 0;

// A lump: centre from the canvas's top centre, squared reach, inner radius; cos and sin of its turn, squash; pear.
uniform float _Lumps = 0;
uniform vec4 _LumpA[24];
uniform vec4 _LumpB[24];
uniform vec4 _LumpC[24];
uniform vec4 _Canvas = vec4(1, 1, 0, 0.1);    // width, height, clock, the field's value at the edge

// The same mass above the ground instead, in a colour of its own: a pool seen inside its den.
uniform float _Above = 0;
uniform vec4 _Tint = vec4(1);

// A link: world place, radius (below 0 it parts the chain), length up to here.
uniform vec4 _Chain[40];
uniform float _ChainN = 0;

bool mass(vec2 p) {
    // Under the ground the lumps melt together more, so that no soil shows between them.
    float field = 0.0, edge = _Above > 0.5 ? _Canvas.w : 0.2 * _Canvas.w;
    for (int i = 0; i < int(_Lumps); i++) {
        vec4 a = _LumpA[i], b = _LumpB[i];
        if (a.z <= 0.0) continue;
        vec2 d = p - a.xy;
        d = vec2(dot(d, b.xy), dot(d, vec2(-b.y, b.x))) * b.zw;
        d.x *= mix(_LumpC[i].x, _LumpC[i].y, smoothstep(-a.w, a.w, d.y));
        float near = max(0.0, 1.0 - dot(d, d) / a.z);
        field += near * near;
        if (field >= edge) return true;
    }
    return false;
}

bool chain(vec2 p) {
    for (int i = 1; i < int(_ChainN); i++) {
        vec4 a = _Chain[i - 1], b = _Chain[i];
        if (a.z < 0.0 || b.z < 0.0) continue;
        vec2 along = b.xy - a.xy;
        float t = clamp(dot(p - a.xy, along) / max(dot(along, along), 0.0001), 0.0, 1.0);
        if (distance(p, a.xy + t * along) <= mix(a.z, b.z, t)) return true;
    }
    return false;
}

// A pool has a bright skin on top and a dark depth, and looks out with two embers from between its first two lumps.
vec4 pool(vec2 p) {
    vec2 face = p - floor((_LumpA[0].xy + _LumpA[1].xy) / 2.0) - vec2(0, 5);
    vec2 eye = vec2(abs(face.x) - 7.0, face.y - 0.45 * (abs(face.x) - 7.0));
    float open = smoothstep(0.0, 0.9, abs(mod(_Canvas.z, 19.0) - 4.0)) * min(_LumpA[0].w / 14.0, 1.0);
    float lid = abs(eye.y) - 2.6 * open * (1.0 - eye.x * eye.x / 30.0), strong = min(_Tint.a * 1.6, 1.0);
    if (lid < 0.0) return vec4(length(eye) < 1.8 ? vec3(1.0, 0.5, 0.6) : _Tint.rgb * 0.06, strong);
    if (!mass(p + vec2(-1, 1.5))) return vec4(_Tint.rgb * 2.4 + 0.04, strong);
    if (!mass(p + vec2(-3, 6))) return vec4(_Tint.rgb * 1.5, min(_Tint.a * 1.3, 1.0));
    return vec4(_Tint.rgb * (!mass(p + vec2(-5, 24)) ? 1.0 : 0.6), min(_Tint.a * 1.25, 1.0));
}

// Whether a line of the heap runs here. They follow the upper left of each lump that lies in front: without them a large heap is
// a black hole.
bool bulges(vec2 p) {
    float best = 0.0, beyond = 0.0;
    vec2 on = vec2(0);
    for (int i = 0; i < int(_Lumps); i++) {
        vec4 a = _LumpA[i];
        vec2 d = p - a.xy;
        float near = 1.0 - dot(d, d) / max(a.z, 0.0001);
        if (near > best) {
            best = near;
            beyond = length(d) - 0.87 * a.w;
            on = d / a.w;
        }
    }
    return abs(beyond) < 0.6 && on.y - 0.7 * on.x > 0.0;
}

vec4 paint() {
    if (spot.y < _GroundY == _Above > 0.5) discard;
    const vec2 UP = vec2(0, 1);
    vec2 p = floor((uv - vec2(0.5, 1.0)) * _Canvas.xy) + 0.5;
    bool inside, back, body = false;
    if (_Blob < 0.5) {
        inside = picture().a > 0.0;
        back = inside && pictureAt(UP).a == 0.0;
    } else if (_Blob < 1.5) {
        body = mass(p);
        inside = body || picture().r > 0.0;
        back = body && _Above < 0.5 && !mass(p + UP);
    } else {
        vec2 at = floor(spot) + 0.5;
        inside = chain(at);
        back = inside && !chain(at + vec2(-1, 1));
    }
    if (!inside) discard;
    if (_Above > 0.5) return pool(p) * tint;
    vec3 inner = body && bulges(p) ? mix(_Dark.rgb, _Back.rgb, 0.45) : _Dark.rgb;
    return vec4(back ? _Back.rgb : inner, _Alpha * tint.a);
}
