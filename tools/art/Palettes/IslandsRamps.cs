namespace Tarnwel.Art;

/// <summary>The islands. Slate: the ground's rock. Reef: the ridge in front.</summary>
static class IslandsRamps
{
    public static readonly Ramp
        SeaRock = new(0x44505A, 0x66747A, 0x92A09A, 0xC8D0BC), Turf = new(0x33504A, 0x4F745A, 0x80A26C, 0xBED48E),
        Sand = new(0x6A645E, 0x988E7E, 0xC6BC9E, 0xEEE8CA), Slate = new(0x2C353C, 0x434F55, 0x64726F, 0x93A095),
        DeepSlate = new(0x1A2126, 0x262F34, 0x364246, 0x505F5E), Reef = new(0x151B20, 0x223034, 0x3F504F, 0x74877C);

    // Films: the sky behind shows through them.
    public static readonly Ramp
        Sea = new(0x46626E, 0x7096A0, 0xA8CAC8, 0xE6F4EA) { Opacity = .62f },
        Water = new(0x1E4C6C, 0x3A80A8, 0x8CC8D8, 0xFFFFF4) { Opacity = .24f },
        Shoal = new(0x3C5C58, 0x5E8A7C, 0x9CBCA0, 0xE0ECCC) { Opacity = .6f },
        Foam = new(0x8FB0B4, 0xC2DCDA, 0xE8F6F0, 0xFFFFFF) { Opacity = .85f };

    /// <summary>Thin things, nearly solid: as films they get no outline that would make them thick.</summary>
    public static readonly Ramp
        Reed = new(0x3C5240, 0x6C864A, 0xAAB45E, 0xE6E09C) { Opacity = .97f },
        Rope = new(0x1E1E26, 0x343440, 0x5A5660, 0x9A9088) { Opacity = .97f };

    /// <summary>Light in moist air.</summary>
    public static readonly Ramp Ray = new(0x382C14, 0x5C4820, 0x8C7038, 0xC8A860) { Kind = Kind.Aura };
}
