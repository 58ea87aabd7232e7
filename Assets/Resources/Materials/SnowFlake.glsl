// Snow in the air. It catches more light than what lies, or it would be grey before a blizzard's veil.
#include SnowLight

vec4 paint() { return picture() * tint * vec4(snowLight(1.7), 1.0); }
