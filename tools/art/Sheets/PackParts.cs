using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What can lie among the grains of energy in a backpack: the memory plank, a slip of glass that keeps a thought, and on the test
/// stand for backpacks other small parts, such as a chip, a gear or a bolt. They fit into the smallest backpack.
/// </summary>
static class PackParts
{
    /// <summary>Frames in which a plank's light rises and falls once.</summary>
    const int BreathFrames = 12;

    /// <summary>Tones of the light in a plank, frame by frame: two pixels side by side, which never go quite out.</summary>
    static readonly string[] Glow = ["11", "12", "22", "22", "23", "33", "43", "33", "32", "22", "21", "11"];

    /// <summary>All the parts, a frame each, and the plank with its light. In the names "cpu" means any part.</summary>
    public static readonly Sheet
        Kinds = new("pack_cpu", 10, 10, frames: 8, foot: (5, 1), (c, kind) => Part(c, kind), outlined: false),
        Breathing = new("pack_cpu_breath", 10, 10, BreathFrames, foot: (5, 1), Plank, outlined: false);

    static void Part(Canvas c, int kind)
    {
        switch (kind)
        {
            case 0: c.ToneRows(V(-3, 0), Ramp.Olive, "2.2.2", "33332", "32222", "32221", "1.1.1"); break;
            case 1: c.ToneRows(V(-2, 0), Ramp.Copper, "4321", "1111", "4321", "1111", "4321"); break;
            case 2:
                c.ToneRows(V(-2, 0), Ramp.Red, "4321", "4321", "3211");
                c.ToneRows(V(-2, 3), Ramp.Steel, ".33.", "3221");
                break;
            case 3: c.ToneRows(V(-3, 0), Ramp.Steel, ".4.3.", "43332", ".3.2.", "33221", ".2.1."); break;
            case 4: c.ToneRows(V(-2, 0), Ramp.SteelLight, ".43.", "4..2", "3..1", ".21."); break;
            case 5: c.ToneRows(V(-1, 0), Ramp.Ivory, "43", "32", "32", "21"); break;
            case 6: c.ToneRows(V(-2, 0), Ramp.Steel, "4332", ".32.", ".21.", ".32."); break;
            default: Plank(c, frame: 0); break;
        }
    }

    static void Plank(Canvas c, int frame)
    {
        c.ToneRows(V(-2, 0), Ramp.SteelDark, "3332", "3..1", "3..1", "3..1", "3..1", "2111");
        for (int y = 0; y < 4; y++)
        {
            // The light climbs the slip: each row is two frames behind the one below it.
            c.ToneRows(V(-1, 4 - y), Ramp.Amber, Glow[(frame + y * 2) % BreathFrames]);
        }
    }
}
