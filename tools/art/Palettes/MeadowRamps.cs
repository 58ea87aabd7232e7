namespace Tarnwel.Art;

/// <summary>The meadow, what fire makes of it, and the acid plants. No blossom is pink: that is the creatures' colour.</summary>
static class MeadowRamps
{
    // Leaves and grass.
    public static readonly Ramp
        DarkGreen = new(0x1A3E40, 0x27604A, 0x428A4C, 0x7CB85A), FreshGreen = new(0x2C5E42, 0x4E9446, 0x8CC650, 0xD8EA7C),
        Sage = new(0x28504E, 0x46806A, 0x7CB48C, 0xC4E4B4), Turf = new(0x2E3430, 0x2C523E, 0x3C7846, 0x62A44C);

    // Blossoms, and ears of grain.
    public static readonly Ramp
        Daisy = new(0xA8A4B4, 0xD8D4D4, 0xF8F4E8, 0xFFFFFF), Gold = new(0xB06C20, 0xE8A028, 0xFFD44C, 0xFFF2A4),
        Poppy = new(0x9C3C24, 0xDC6030, 0xFC9040, 0xFFC480), Cornflower = new(0x3C4C9C, 0x5878D4, 0x8CB0F8, 0xD8E8FF),
        RipeGrass = new(0x7C6C40, 0xB0A058, 0xDCD088, 0xF8F0C0);

    // What fire leaves: sick plants, dry ones, and ash.
    public static readonly Ramp
        Sick = new(0x3C2444, 0x6C3460, 0xA04C80, 0xD884A8), Dry = new(0x342A30, 0x56443E, 0x80684E, 0xAC9068),
        Ash = new(0x1E1A22, 0x322C34, 0x544C54, 0x8C8488);

    // Acid plants.
    public static readonly Ramp
        PlantGreen = new(0x23303C, 0x2F5550, 0x4C8460, 0x94BC74), Rind = new(0x4C5424, 0x80882C, 0xBCC040, 0xF0EC84),
        Rotten = new(0x322A2C, 0x524636, 0x786A44, 0xA49460), Acid = Ramp.Lamp(0x3C8C18, 0x78D424, 0xB4F43C, 0xF0FFA8);
}
