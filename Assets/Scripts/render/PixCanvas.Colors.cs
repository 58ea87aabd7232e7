namespace Tarnwel;

// Colours of the machines. Each ramp has four: for shadow, base, lit parts and highlights. LIGHT is a pale steel, FACE is for
// dials, _D means darker.
public sealed partial class PixCanvas
{
    public static readonly Color32[]
        STEEL   = [C(50, 54, 66),    C(84, 90, 104),   C(126, 134, 150), C(172, 180, 194)],
        STEEL_D = [C(36, 38, 48),    C(60, 64, 76),    C(90, 96, 110),   C(126, 134, 150)],
        ARM     = [C(28, 30, 38),    C(58, 62, 74),    C(92, 98, 114),   C(136, 144, 160)],
        LIGHT   = [C(66, 72, 88),    C(106, 114, 132), C(148, 156, 174), C(194, 202, 216)],
        HOSE    = [C(22, 22, 26),    C(36, 36, 42),    C(54, 54, 62),    C(78, 78, 88)],
        OLIVE   = [C(54, 58, 50),    C(82, 88, 74),    C(114, 122, 102), C(150, 158, 134)],
        COPPER  = [C(92, 56, 40),    C(136, 84, 56),   C(176, 118, 80),  C(212, 158, 114)],
        VALVE   = [C(120, 40, 30),   C(180, 60, 40),   C(220, 90, 60),   C(250, 140, 110)],
        GLASS   = [C(24, 60, 92),    C(48, 112, 158),  C(96, 176, 222),  C(180, 232, 250)],
        FACE    = [C(176, 178, 184), C(208, 210, 214), C(232, 234, 238), C(250, 250, 252)];

    /// <summary>Single colours. The last two are the yellow and the dark of hazard stripes.</summary>
    public static readonly Color32
        WHITE = C(236, 246, 255), CYAN = C(120, 210, 255), AMBER = C(255, 190, 80), RED = C(255, 110, 90),
        HAZ = C(232, 186, 72), HAZ_D = C(40, 40, 44);

    /// <summary>An opaque colour, of red, green and blue from 0 to 255.</summary>
    public static Color32 C(int r, int g, int b) => new((byte)r, (byte)g, (byte)b);

    /// <summary>Returns an opaque mixture of two colours: a for the share 0, b for 1.</summary>
    public static Color32 Mix(Color32 a, Color32 b, float share)
    {
        share = Maths.Clamp01(share);
        return C((int)(a.R + (b.R - a.R) * share), (int)(a.G + (b.G - a.G) * share), (int)(a.B + (b.B - a.B) * share));
    }
}
