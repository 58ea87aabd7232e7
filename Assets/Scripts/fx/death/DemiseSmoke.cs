namespace Tarnwel;

/// <summary>
/// The smoke of short effects. A field of smoke is costly, so there are few; all effects share them, and an idle one is moved to
/// where the next smoke is wanted.
/// </summary>
public static partial class DemiseSmoke
{
    public enum Kind { Coal, Ash, Blood }

    /// <summary>Size of a field in pixels.</summary>
    const int W = 220, H = 260;

    /// <summary>Pixels from the middle of a busy field within which new smoke joins it.</summary>
    const int NEAR = 80;

    /// <summary>Seed of the fields' noise. They share it, so that the noise is made only once.</summary>
    const int SEED = 7;

    /// <summary>Pixels between two fields that are made beforehand.</summary>
    const float APART = 440;

    /// <summary>For each <see cref="Kind"/>, in their order: the most fields, the colours, and the fields.</summary>
    [Lasting("поля прежнего мира отсеиваются при следующем дыме")]
    static readonly (int Cap, Color32[] Palette, List<WarlordSmoke> Fields)[] kinds =
    [
        (5, [new(18, 14, 20), new(38, 32, 40), new(60, 54, 62), new(88, 82, 88)], []),
        (3, [new(70, 64, 76), new(98, 92, 104), new(128, 122, 134), new(160, 154, 164)], []),
        (4, [new(84, 8, 50), new(140, 14, 78), new(206, 24, 112), new(255, 58, 148)], []),
    ];

    /// <summary>Adds a puff of smoke. If all fields are busy elsewhere, there is none.</summary>
    /// <param name="r">Radius in pixels, roughly.</param>
    /// <param name="grow">Makes the puff a little larger from the start. All puffs swell alike, by a share of their size.</param>
    /// <param name="life">Two thirds of the seconds for which the puff lasts.</param>
    /// <param name="alpha">How dense the puff is. From 0.5 on it is as dense as it gets.</param>
    /// <param name="rise">Pixels per second upwards.</param>
    /// <param name="drift">Pixels per second to the right.</param>
    public static void Puff(Kind kind, Vector2 at, float r, float grow, float life, float alpha, float rise, float drift,
        int order)
    {
        if (Field(kind, at.X, order) is not { } field) return;
        var speed = new Vector2(SharedRandom.Range(-4f, 4f) + drift, rise);
        field.Add(at, speed, life: life * 1.5f, size: Math.Max(r * 0.8f + grow * 0.08f, 1.6f), drag: 0.7f, rise: rise * 0.25f + 5,
            jit: 16, amt: Math.Min(alpha * 2, 1));
    }

    /// <summary>Makes all smoke fields beforehand, far from where the game is played.</summary>
    public static void Warm(float farX)
    {
        if (!World.I.Lives() || !World.I.Stage.Lives()) return;
        WarlordSmoke.Prewarm(W, H, SEED);
        foreach (var kind in Enum.GetValues<Kind>())
        {
            var (cap, _, fields) = kinds[(int)kind];
            fields.RemoveAll(static field => !field.Lives());
            while (fields.Count < cap) Make(kind, farX += APART, order: 0);
        }
    }

    /// <summary>
    /// Returns the field for smoke at x: a near one where smoke still hangs, an idle one, or a new one; null if all are busy
    /// elsewhere.
    /// </summary>
    internal static WarlordSmoke Field(Kind kind, float x, int order)
    {
        if (!World.I.Lives() || !World.I.Stage.Lives()) return null;
        var (cap, _, fields) = kinds[(int)kind];
        WarlordSmoke idle = null;
        int here = 0;
        for (int i = fields.Count - 1; i >= 0; i--)
        {
            var field = fields[i];
            if (!field.Lives()) fields.RemoveAt(i);
            // The world's own fields are hidden while a test stand is open.
            else if (field.Object.Parent != World.I.Stage) continue;
            else if (field.Alive > 0 && Math.Abs(field.Object.Position.X - x) < NEAR) return field;
            else
            {
                here++;
                if (field.Alive == 0) idle = field;
            }
        }
        if (idle == null) return here < cap ? Make(kind, x, order) : null;

        // Smoke ends in a straight line at the field's edge, so even a field close by is centred anew.
        idle.Object.Position = Maths.Round(x, Water.Floor(x));
        if (idle.Object.Get<SpriteRenderer>() is { } picture) picture.Order = order;
        return idle;
    }

    static WarlordSmoke Make(Kind kind, float x, int order)
    {
        var field = new SceneObject("DemiseSmoke " + kind, World.I.Stage) { Position = new(x, 0) }.Add<WarlordSmoke>();
        field.Init(x, Water.Floor(x), W, H, order, kinds[(int)kind].Palette, SEED);
        kinds[(int)kind].Fields.Add(field);
        return field;
    }
}
