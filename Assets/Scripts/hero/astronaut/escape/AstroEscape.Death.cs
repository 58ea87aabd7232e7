namespace Tarnwel;

// A blow kills a pilot who walks in the open. The world decides whether he wakes in a spare body or the party is over.
public sealed partial class AstroEscape
{
    const float DEATH_FPS = 14;

    /// <summary>Seconds for which a dead pilot lies there until the body is given up.</summary>
    const float DEATH_HOLD = 3;

    /// <summary>Pixels behind the pilot at which the pictures of his fall have their middle: he is thrown back.</summary>
    const float DEATH_MID_SHIFT = 7;

    Sprite[] death;

    /// <summary>Whether the first player's pilot has died on foot.</summary>
    public static bool HeroDead => SeatDead(0);
    public static bool SeatDead(int seat) => Of(seat) is { phase: Phase.Dead };

    /// <summary>Strikes the pilot; returns whether that killed him.</summary>
    public bool Hit()
    {
        if (!Out || Secrets.SeatInside(seat)) return false;
        Go(Phase.Dead);
        A.Hide();
        if (walker.Lives()) WalkerInvite.Hide(ref veil, walker.Sprite);
        death = GlassPaint.Helmet("astro_death", Glass) ?? [];
        (fx.Enabled, fx.FlipX, fx.Order) = (death.Length > 0, A.Facing < 0, A.Picture.Order);
        fx.Object.Position = new(A.X - DEATH_MID_SHIFT * A.Facing, Astronaut.SnowHeight(A.X, flat: true));
        DeathStep();
        w.Shake(amp: 2, time: 0.3f, A.X, swell: false);
        Log.Info($"Космонавт: погиб в x={Whole(A.X)}");
        GameTrace.Ev(TRACE, $"погиб x={Whole(A.X)}");
        return true;
    }

    void DeathStep()
    {
        if (death.Length > 0) fx.Sprite = death[Math.Min(death.Length - 1, (int)(t * DEATH_FPS))];
        if (t < death.Length / DEATH_FPS + DEATH_HOLD) return;

        // Called in every frame until the world has decided. It may wait for a partner who dies too, and he may leave the game.
        w.HeroLost(Walker, onFoot: true);
    }
}
