// A picture in its colour, whatever the light: interiors, lamps, meshes of coloured corners.
#shader Sprite-Unlit

vec4 paint() { return picture() * tint; }
