using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A small lighthouse on a machine's legs, at home in water and on land. Its lamp turns once in 16 frames.</summary>
[NotInGame]
static class IslandsOutpost
{
    const int Frames = 16;

    /// <summary>Heights of the deck on the legs, of the gallery around the lamp's room, and of the lamp.</summary>
    const int Deck = 16, Gallery = 104, LampY = 115;

    /// <summary>The ray of light has the same foot as the lighthouse. The scene shows it as strongly as its hour asks for.</summary>
    public static readonly Sheet
        Tower = new("outpost", 76, 148, Frames, foot: (38, 3), Paint),
        Ray = new("outpost_ray", 300, 56, Frames, foot: (150, 28 - LampY), Shine);

    /// <summary>Where the lamp looks: to the right, to the viewer, to the left, away.</summary>
    static (float Side, float Front) Turn(int frame) =>
        (MathF.Cos(frame * MathF.Tau / Frames), MathF.Sin(frame * MathF.Tau / Frames));

    static void Paint(Canvas c, int frame)
    {
        Legs(c);
        // The house at the tower's foot, with a lit window in its door.
        c.Paint(Drum(-14, Deck + 5, 28, 25), Ramp.Teal, Relief.Strong);
        c.Paint(Box(-4, Deck + 5, 9, 15), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-2, Deck + 12, 5, 5), Ramp.Amber, Relief.None);
        c.Lamps.Add(new(V(0, Deck + 14), Ramp.Amber[Tone.Base], Scale: .4f, Power: .7f, Halo: 10));

        var shaft = Capsule(V(0, 44), V(0, 106), 11, 7);
        Form Part(float low, float high) => shaft.And(Box(-14, low, 28, high - low));
        c.Paint(Part(46, Gallery), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.Paint(Part(56, 67), Ramp.RedCloth, Relief.None);
        c.Paint(Part(80, 91), Ramp.RedCloth, Relief.None);
        c.Paint(Box(-16, 43, 32, 4), Ramp.SteelLight, Relief.Strong);
        foreach (int y in (int[])[70, 94]) c.Paint(Box(0, y, 3, 5), Ramp.Amber);
        c.Paint(Box(-7, 50, 6, 5), Ramp.Steel);   // a mended spot
        c.Line(V(9, 47), V(6, 103), Ramp.Rubber, Tone.Base, sag: 1);

        Lantern(c, frame);
    }

    static void Legs(Canvas c)
    {
        foreach (int x in (int[])[-24, 24, -12, 12])
        {
            c.Paint(Capsule(V(x * .7f, Deck), V(x, 2), 2.2f), Ramp.Steel.Brighter(Math.Abs(x) < 20 ? -1 : 0), Relief.Strong);
            c.Paint(Slab(V(x - 6, 0), V(x - 4, 4), V(x + 4, 4), V(x + 6, 0)), Ramp.SteelDark, Relief.Strong);
        }
        // The deck, with a barrel and a crate.
        c.Paint(Box(-26, Deck, 52, 5), Ramp.SteelLight, Relief.Strong);
        c.HazardStripes(-25, Deck + 1, 12, 3);
        c.HazardStripes(13, Deck + 1, 12, 3);
        c.Paint(Drum(18, Deck + 5, 7, 10), Ramp.Red, Relief.Strong);
        c.Paint(Box(-25, Deck + 5, 9, 7), Ramp.Bark, Relief.Strong);
    }

    /// <summary>The gallery, and the room of glass in which a bright strip wanders round.</summary>
    static void Lantern(Canvas c, int frame)
    {
        var (side, front) = Turn(frame);
        c.Paint(Slab(V(-8, Gallery - 5), V(-13, Gallery), V(13, Gallery), V(8, Gallery - 5)), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-14, Gallery, 28, 3), Ramp.SteelLight, Relief.Strong);
        for (int x = -6; x < 6; x++)
            for (int y = 0; y < 14; y++)
            {
                // across: from −1 to 1, like "side". near: how close the column is to the ray; less while the lamp looks away.
                float across = (x + .5f) / 6, near = (front >= 0 ? 1 : .5f) - MathF.Abs(across - side);
                c.Dot(x, Gallery + 3 + y, Ramp.Amber,
                    near > .75f ? Tone.High : near > .4f ? Tone.Lit : near > 0 ? Tone.Base : Tone.Shadow);
            }
        foreach (int x in (int[])[-7, -3, 2, 6]) c.Paint(Box(x, Gallery + 3, 1, 14), Ramp.SteelDark.Brighter(1), Relief.None);
        for (int x = -13; x < 14; x += 4) c.Line(V(x, Gallery + 3), V(x, Gallery + 7), Ramp.Steel, Tone.Lit);
        c.Line(V(-13, Gallery + 8), V(13, Gallery + 8), Ramp.Steel, Tone.High);
        c.Paint(Ball(V(0, Gallery + 17), 10, 8).And(Box(-12, Gallery + 17, 24, 9)), Ramp.RedCloth, Relief.Strong);
        c.Line(V(0, Gallery + 25), V(0, Gallery + 35), Ramp.SteelLight, Tone.Lit);
        // Two yellow cups circle the mast on the roof.
        for (int i = -1; i <= 1; i += 2)
            c.Paint(Ball(V(.5f + i * 4 * MathF.Cos(frame * MathF.Tau / 8), Gallery + 31), 1.6f), Ramp.Hazard);
        c.Lamps.Add(new(V(side * 4, LampY), Ramp.Amber[Tone.Base], Scale: 1.2f, Power: .9f + .5f * front,
            Halo: 22 + 10 * Math.Max(0, front)));
    }

    /// <summary>A cone of light that swings past: long to the sides, gone while the lamp looks to the viewer or away.</summary>
    static void Shine(Canvas c, int frame)
    {
        var (side, front) = Turn(frame);
        for (int x = -150; x < 150; x++)
            for (int y = LampY - 28; y < LampY + 28; y++)
            {
                float along = (x + .5f) / side, off = MathF.Abs(y + .5f - LampY), wide = 5 + MathF.Abs(x) * (.1f + .06f * front);
                if (MathF.Abs(side) < .05f || along < 0) continue;
                float glow = Math.Max(0, 1 - off / wide) * Math.Max(0, 1 - MathF.Abs(x) / (150 * MathF.Abs(side)));
                int tone = (int)MathF.Round(glow * 5) - 1;
                if (tone >= 0) c.Dot(x, y, IslandsRamps.Ray, tone);
            }
    }
}
