namespace Tarnwel;

/// <summary>
/// Kills creatures within the blast's reach or under a falling part, until all parts of a blown-up titan have landed.
/// </summary>
public sealed class WreckGuard : Component
{
    /// <summary>Minimum seconds for which the guard kills.</summary>
    const float MIN_T = 0.5f;

    /// <summary>Pixels beyond a flying part's edges that count as under it.</summary>
    const float UNDER = 8;

    World w;

    /// <summary>x, reach: place of the blast, and the pixels that it reaches. t: seconds since then.</summary>
    float x, reach, t;

    public static void Begin(World w, float x, float reach)
    {
        var guard = new SceneObject("WreckGuard", w.Stage).Add<WreckGuard>();
        (guard.w, guard.x, guard.reach) = (w, x, reach);
    }

    internal static bool Within(Enemy enemy, float x, float reach) => Math.Abs(enemy.X - x) <= reach;

    protected override void OnFrame()
    {
        if (!w.Lives()) return;
        t += Time.Delta;
        int struck = TitanVictims.Strike(w, x, reach, TitanVictims.DEADLY, Doomed).Struck;
        if (struck > 0) GameTrace.Ev(TitanField.TRACE, $"обломки: убито тварей {struck}");
        if (t >= MIN_T && !TitanWreckPart.AnyFlying) Object.Discard();
    }

    /// <summary>Whether a creature stands within the blast's reach or under a flying part.</summary>
    static bool Doomed(Enemy enemy, float x, float reach)
    {
        foreach (var part in TitanWreckPart.All)
            if (part.Lives() && part.Flying && Within(enemy, part.X, part.Half + UNDER)) return true;
        return Within(enemy, x, reach);
    }
}
