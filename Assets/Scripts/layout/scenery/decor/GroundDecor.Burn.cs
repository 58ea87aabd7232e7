namespace Tarnwel;

// Grass on which a creature has trodden: fire eats it from the tips down, it stands sick, withers, dries, and sinks into ash.
public sealed partial class GroundDecor
{
    const float SICK_FPS = 6;

    /// <summary>Rows of an ash mark that lie below the ground line.</summary>
    const int ASH_SINK = 3;

    // Which of a plant's random numbers: when it catches fire, its first sick frame, and its mark of ash.
    const int CATCHES_FIRE = 31, SICK_MOMENT = 32, ASH_KIND = 94, ASH_MIRRORED = 95;

    static readonly string[] ASH =
        ["decor_lawn_ash1", "decor_lawn_ash2", "decor_lawn_ash3", "decor_lawn_ash4", "decor_lawn_ash5", "decor_lawn_ash6"];

    [Lasting(Because.CACHE)] static readonly Dictionary<string, (Sprite[] Sick, Sprite[] Wither, Sprite[] Dry)> burnt = [];

    static (Sprite[] Sick, Sprite[] Wither, Sprite[] Dry) Burnt(string sheet) =>
        burnt.TryGetValue(sheet, out var known) ? known
        : burnt[sheet] = (Tex.Maybe(sheet + "_sick"), Tex.Maybe(sheet + "_wither"), Tex.Maybe(sheet + "_dry"));

    /// <summary>
    /// Draws a plant that has caught fire: it burns from its tip down, stands sick, withers, dries, and sinks into the ground.
    /// </summary>
    /// <param name="age">Seconds since it caught fire.</param>
    void Burn(in Plant plant, float age)
    {
        if (Frame(plant.Piece, plant.Salt) is not { } whole) return;
        if (Burnt(plant.Piece.Sheet) is not ({ } sick, { } wither, [var dry, ..])) return;
        var ailing = sick[Maths.FloorInt(WorldTime.Now * SICK_FPS + Rnd(plant.Salt, SICK_MOMENT) * sick.Length) % sick.Length];
        int sink = plant.Piece.Sink, above = Math.Max(Height(whole) - sink, 1);
        if (age < Meadow.BURN)
        {
            int eaten = Math.Clamp(Maths.CeilInt(Ease.OutQuad(age / Meadow.BURN) * above), 1, above);
            int left = Height(whole) - eaten;
            PutRows(ailing, from: left, eaten, plant, -sink, live: false);
            PutRows(whole, from: 0, left, plant, -sink, live: true);
            fire.Front(plant.X, left - sink, whole.Rect.W, age, Time.Delta);
            return;
        }
        age -= Meadow.BURN;
        if (age < Meadow.SickTime)
        {
            Stand(ailing, plant);
            return;
        }
        age -= Meadow.SickTime;
        if (age < Meadow.WITHER)
        {
            Stand(Tex.Pick(wither, Maths.FloorInt(age / Meadow.WITHER * wither.Length)), plant);
            return;
        }
        age -= Meadow.WITHER;
        if (age < Meadow.DryTime)
        {
            Stand(dry, plant);
            float glows = Math.Min(Meadow.DryTime, Meadow.EMBER);
            if (age < glows) fire.Embers(plant.X, y: 0, dry.Rect.W, above, 1 - age / glows, Time.Delta);
            return;
        }
        float sunk = (age - Meadow.DryTime) / Meadow.SinkTime;
        PutPart(dry, Part.Tips, rise: 1 - sunk, plant, y: 0, live: false);
        PutPart(dry, Part.Roots, rise: 1 - sunk, plant, y: 0, live: false);
    }

    void Stand(Sprite whole, in Plant plant)
    {
        if (whole != null) Show(whole, plant.X, -plant.Piece.Sink, plant.Order, plant.Flip);
    }

    /// <summary>Draws the mark of ash. It darkens while the grass burns, and fades before new grass comes up.</summary>
    void Ash(Meadow meadow, float x, float density, int salt)
    {
        var scar = meadow.ScarAt(x);
        if (!scar.On || scar.Alive * density <= 0) return;
        float fades = Math.Clamp(Meadow.AshTime, 0.1f, Meadow.ASH_FADE), left = Meadow.Dead + Meadow.AshTime - scar.Age;
        float alpha = Maths.Clamp01(scar.Age / Meadow.BURN) * Maths.Clamp01(left / fades);
        if (alpha > 0.01f && Tex.Maybe(Among(ASH, Rnd(salt, ASH_KIND))) is [var mark, ..])
            Show(mark, x, -ASH_SINK, ORDER_ASH, flip: Rnd(salt, ASH_MIRRORED) > 0.5f, alpha: alpha);
    }
}
