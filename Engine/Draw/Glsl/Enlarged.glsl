// Small pictures, enlarged into the view. Pass 0 shows one, pass 1 mixes two that lie on one another, and so on up to ten.
#shader Enlarged

#vertex
noperspective out vec4 one, two, three, four, five;
void move() {
    one = channel0;
    two = channel1;
    three = channel2;
    four = channel3;
    five = channel4;
}

#fragment
noperspective in vec4 one, two, three, four, five;

vec4 on(vec4 below, vec2 at) {
    vec4 c = texture(_MainTex, at);
    return c + below * (1.0 - c.a);
}

#define FIRST texture(_MainTex, one.xy)
#define SECOND on(FIRST, one.zw)
#define THIRD on(SECOND, two.xy)
#define FOURTH on(THIRD, two.zw)
#define FIFTH on(FOURTH, three.xy)
#define SIXTH on(FIFTH, three.zw)
#define SEVENTH on(SIXTH, four.xy)
#define EIGHTH on(SEVENTH, four.zw)
#define NINTH on(EIGHTH, five.xy)
#define TENTH on(NINTH, five.zw)

#pass premultiplied
vec4 paint() { return FIRST; }
#pass premultiplied
vec4 paint() { return SECOND; }
#pass premultiplied
vec4 paint() { return THIRD; }
#pass premultiplied
vec4 paint() { return FOURTH; }
#pass premultiplied
vec4 paint() { return FIFTH; }
#pass premultiplied
vec4 paint() { return SIXTH; }
#pass premultiplied
vec4 paint() { return SEVENTH; }
#pass premultiplied
vec4 paint() { return EIGHTH; }
#pass premultiplied
vec4 paint() { return NINTH; }
#pass premultiplied
vec4 paint() { return TENTH; }
