namespace Tarnwel.Art;

/// <summary>The rocks that hold iron in the biomes (Ironstone, Redstone, Basalt, Clinker), its metal and its rust.</summary>
static class DepositRamps
{
    public static readonly Ramp
        Ironstone = new(0x3A3240, 0x5C5058, 0x887872, 0xBCA894), Metal = new(0x48506C, 0x7C8CAC, 0xB4C4DC, 0xF0F6FF),
        Oxide = new(0x5C2C28, 0x9C4E30, 0xD07C40, 0xF0B068), Redstone = new(0x58303A, 0x8A4C44, 0xBC7854, 0xE8AC78),
        Basalt = new(0x262A3A, 0x40465C, 0x626A84, 0x929CB4),
        Clinker = new(0x4E4048, 0x7C6864, 0xAC9682, 0xDECAA8);

    /// <summary>Rock behind less and less ice.</summary>
    public static readonly Ramp[] Murk =
        [.. ((float[])[.2f, .45f, .7f, .9f]).Select(share =>
            new Ramp(0x222C42, 0x2C3A54, 0x3A4C68, 0x546C88) { Opacity = share })];
}
