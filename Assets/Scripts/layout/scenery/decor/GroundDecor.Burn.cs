namespace Tarnwel;

// Grass that a creature has touched: fire eats it from the tips down, it stands sick, withers, dries, and sinks into ash.
public sealed partial class GroundDecor
{
    /// <summary>Most seconds between the moments at which two neighbours catch fire.</summary>
    const float CATCH_SPREAD = 0.25f;

    const float SICK_FPS = 6;

    /// <summary>Rows of an ash mark that lie below the ground line.</summary>
    const int ASH_SINK = 3;

    // What is drawn from a plant's number: when it catches fire, its first sick frame, and its mark of ash.
    const int CATCHES = 31, SICK_MOMENT = 32, ASH_KIND = 94, ASH_MIRRORED = 95;

    static readonly string[] ASH =
        ["decor_lawn_ash1", "decor_lawn_ash2", "decor_lawn_ash3", "decor_lawn_ash4", "decor_lawn_ash5", "decor_lawn_ash6"];

    [Lasting(Because.CACHE)] static readonly Dictionary<string, (Sprite[] Sick, Sprite[] Wither, Sprite[] Dry)> burnt = [];

    static (Sprite[] Sick, Sprite[] Wither, Sprite[] Dry) Burnt(string sheet) =>
        burnt.TryGetValue(sheet, out var known) ? known
        : burnt[sheet] = (Tex.Maybe(sheet + "_sick"), Tex.Maybe(sheet + "_wither"), Tex.Maybe(sheet + "_dry"));

    /// <summary>Draws a plant that has caught fire.</summary>
    /// <param name="age">Seconds since then.</param>
    void Burn(in Piece piece, int salt, float x, float age, int order, ref int used)
    {
        if (Frame(piece, salt) is not { } full || Burnt(piece.Sheet) is not ({ } sick, { } wither, [var dry, ..])) return;
        var ailing = sick[Maths.FloorInt(WorldTime.Now * SICK_FPS + Rnd(salt, SICK_MOMENT) * sick.Length) % sick.Length];
        int sink = piece.Sink, above = Math.Max(Height(full) - sink, 1);
        bool flip = Rnd(salt, MIRRORED) > 0.5f;

        if (age < Meadow.BURN)
        {
            int eaten = Math.Clamp(Maths.CeilInt(Ease.OutQuad(age / Meadow.BURN) * above), 1, above), cut = Height(full) - eaten;
            PutRows(ailing, cut, eaten, x, -sink, order, flip, ref used);
            PutRows(full, from: 0, cut, x, -sink, order, flip, ref used, live: true);
            fire.Front(x, cut - sink, full.Rect.W, age, Time.Delta);
        }
        else if ((age -= Meadow.BURN) < Meadow.SickTime) Put(ailing, x, -sink, order, flip, ref used);
        else if ((age -= Meadow.SickTime) < Meadow.WITHER)
            Put(Tex.Pick(wither, Maths.FloorInt(age / Meadow.WITHER * wither.Length)), x, -sink, order, flip, ref used);
        else if ((age -= Meadow.WITHER) < Meadow.DryTime)
        {
            Put(dry, x, -sink, order, flip, ref used);
            float glows = Math.Min(Meadow.DryTime, Meadow.EMBER);
            if (age < glows) fire.Embers(x, y: 0, dry.Rect.W, above, 1 - age / glows, Time.Delta);
        }
        else
        {
            float left = 1 - (age - Meadow.DryTime) / Meadow.SinkTime;
            PutPart(dry, sink, Part.Tips, left, x, y: 0, order, flip, ref used);
            PutPart(dry, sink, Part.Roots, left, x, y: 0, order, flip, ref used);
        }
    }

    /// <summary>Draws the mark of ash. It darkens while the grass burns, and fades before it grows again.</summary>
    void Ash(Meadow meadow, float x, float m, int salt, ref int used)
    {
        var scar = meadow.ScarAt(x);
        if (!scar.On || scar.Alive * m <= 0) return;
        float fades = Math.Clamp(Meadow.AshTime, 0.1f, Meadow.ASH_FADE), left = Meadow.Dead + Meadow.AshTime - scar.Age;
        float alpha = Maths.Clamp01(scar.Age / Meadow.BURN) * Maths.Clamp01(left / fades);
        if (alpha > 0.01f && Tex.Maybe(Among(ASH, Rnd(salt, ASH_KIND))) is [var mark, ..])
            Show(used++, mark, x, -ASH_SINK, ORDER_ASH, Rnd(salt, ASH_MIRRORED) > 0.5f, alpha: alpha);
    }
}
