namespace Tarnwel;

// What creatures and cameras know of the pilot on foot. He has no energy to lose: one blow kills him.
public sealed partial class Astronaut
{
    /// <summary>
    /// Seconds after his landing in which the creatures of a raid don't notice the pilot, so that his player sees where he is. A blow
    /// that was meant for others kills him all the same.
    /// </summary>
    const float UNNOTICED = 2;

    /// <summary>World time until which creatures don't notice the pilot.</summary>
    float unnoticedUntil = float.NegativeInfinity;

    /// <summary>Whether the pilot has just landed in a raid, whose creatures don't go for him yet.</summary>
    internal bool Unnoticed => WorldTime.Now < unnoticedUntil;

    /// <summary>Called when the pilot steps out of his crashed pod.</summary>
    public void Land()
    {
        var w = World.I;
        bool raid = w.IsNight && !(w.RaidCleared(side: -1) && w.RaidCleared(side: 1));
        if (raid) unnoticedUntil = WorldTime.Now + UNNOTICED;
    }

    public override bool IsWhole => IsOut;

    /// <summary>False, since a pilot on foot is no walker.</summary>
    public override bool Machine => false;

    public override bool Exposed =>
        IsOut && !Sheltered && !Unnoticed && !(SeatIndex == 0 && Respawn.HeroAway) && !AstroEscape.SeatDead(SeatIndex);

    public override bool SecretGuest => IsOut && AstroEscape.Of(SeatIndex) is { Out: true };
    public override bool InCutscene => walking || held;

    public override Rect? Body => !IsOut || Secrets.SeatInside(SeatIndex) ? null : Ink;

    /// <summary>Area that the pilot's picture covers. Looking around is left out: it isn't the same on two machines.</summary>
    Rect Ink
    {
        get
        {
            if (Tex.InkOf(stance) is not { W: > 0 } ink) return new(X - HALF, 0, WIDTH, TALL);
            var pivot = stance.PivotPixels;
            return new(X + (Facing < 0 ? pivot.X - ink.Right : ink.X - pivot.X), Pos.Y + ink.Y - pivot.Y, ink.W, ink.H);
        }
    }

    /// <summary>Whether the pilot is somewhere that no creature reaches.</summary>
    bool Sheltered => SeatIndex == 1 ? Secrets.SeatInside(1) : Protagonist.Hidden;

    public override bool HitByEnemy(float grams) =>
        IsOut && !Sheltered && AstroEscape.Of(SeatIndex) is { } escape && escape.Hit();

    /// <summary>Like any other blow: it kills the pilot, and doesn't push him.</summary>
    public override bool Lashed(float grams, float fromX, float knock) => HitByEnemy(grams);

    /// <summary>Does nothing: the pilot can't be pushed.</summary>
    public override void Knock(float vx) { }

    public float CamX => X;
    public float CamVx => Vx;
    public int CamFace => Facing;

    /// <summary>
    /// Speed at which the view is widest, in pixels per second: the top speed of his parked walker, which he never reaches on
    /// foot, or his own without one.
    /// </summary>
    public float CamTop => Walker?.TopSpeed ?? RUN;
}
