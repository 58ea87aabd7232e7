namespace Tarnwel.Art;

/// <summary>The backpack workshop and the carousel: canvas from without and within, brass fittings, and the insides of machines.</summary>
static class PackShopRamps
{
    public static readonly Ramp
        Tarp = new(0x2C3C32, 0x50663E, 0x7E924E, 0xB8C07C), TarpInside = new(0x131A1C, 0x1E2A26, 0x2E3E30, 0x485A3C),
        Brass = new(0x5E4028, 0x9C7234, 0xD2A850, 0xF8E6A0), Soot = new(0x19141A, 0x2A1E22, 0x422A2A, 0x643A30),
        Firebrick = new(0x4A2C2A, 0x74463A, 0x9C664A, 0xC08C62), Basin = new(0x3A3440, 0x585064, 0x787088, 0x9C94A8);
}
