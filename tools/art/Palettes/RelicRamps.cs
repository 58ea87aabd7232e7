namespace Tarnwel.Art;

/// <summary>Materials of the relics that an older world has left, and their faded paints.</summary>
static class RelicRamps
{
    public static readonly Ramp
        Rusty = new(0x44302C, 0x70483A, 0x9C6846, 0xC49464), Cement = new(0x5A5664, 0x8A8486, 0xB4ACA2, 0xDCD4C2),
        Brick = new(0x54343A, 0x885046, 0xB47456, 0xDAA278), Sandstone = new(0x6C4440, 0xA87052, 0xD49E6C, 0xF2CC94),
        Red = new(0x642C30, 0xA0443A, 0xCC6A4C, 0xEC9C74), Yellow = new(0x76543A, 0xB48840, 0xDCB458, 0xF4DC94),
        Blue = new(0x2C3C5C, 0x44648C, 0x6C94B4, 0xA8C8D4), White = new(0x7C7684, 0xB8B2AC, 0xDED6C6, 0xF8F2E0),
        Patina = new(0x2C4C50, 0x4C7C70, 0x7CAC90, 0xB8D8B4), Khaki = new(0x3A4038, 0x5E664C, 0x8A9064, 0xB8B888),
        Board = new(0x483638, 0x74584A, 0xA07E5E, 0xCCAA80);

    /// <summary>Glass that the sand has scoured for a long time. What lies behind it shows through.</summary>
    public static readonly Ramp OldGlass = new(0x3E6068, 0x7CA0A0, 0xB8D0C4, 0xF0F8E8) { Opacity = .6f };
}
