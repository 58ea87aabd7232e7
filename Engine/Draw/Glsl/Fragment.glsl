noperspective in vec4 vertexColour;
noperspective in vec2 vertexUv, vertexSpot;
flat in vec2 vertexPage;    // the shared page, and 1 where texels blend

#define tint vertexColour    // the renderer's colour, linear
#define uv vertexUv          // 0..1 over the whole texture
#define spot vertexSpot      // this place in the world

// This pixel's place on the screen, 0..1 in both directions.
vec2 onScreen() { return gl_FragCoord.xy * screen.xy + screen.zw; }

// The place on the screen of a place in the world.
vec2 onScreen(vec2 place) { return (place - eye.xy) * places.xy + places.zw; }

layout(location = 0) out vec4 first;
layout(location = 1) out vec4 second;

#ifdef PAGES
uniform sampler2DArray pages;

// The main texture's colour at this pixel. If any sprite of the draw is smooth, texels are blended: the others then read the
// middle of a texel, so that they keep their hard pixels.
vec4 picture() {
    vec2 at = vertexUv;
#ifdef SMOOTH
    if (vertexPage.y < 0.5) at = (floor(at * PAGES) + 0.5) / PAGES;
#endif
    return texture(pages, vec3(at, vertexPage.x));
}

vec2 texel() { return floor(vertexUv * PAGES); }

// The main texture's colour at a distance in texels. Beyond a sprite's edge other sprites may lie.
vec4 pictureAt(vec2 away) { return texture(pages, vec3((texel() + 0.5 + away) / PAGES, vertexPage.x)); }
#else
uniform sampler2D _MainTex;

vec4 picture() { return texture(_MainTex, vertexUv); }
vec2 texel() { return floor(vertexUv * vec2(textureSize(_MainTex, 0))); }
vec4 pictureAt(vec2 away) { return texture(_MainTex, (texel() + 0.5 + away) / vec2(textureSize(_MainTex, 0))); }
#endif
