namespace Tarnwel;

// What creatures and cameras know of the pilot on foot. He has no energy to lose: one blow kills him.
public sealed partial class Astronaut
{
    /// <summary>
    /// Seconds for which a pilot isn't noticed in the smoke of his crashed pod, or of a titan that dies while he climbs: enough to run
    /// to his walker. He may land in the middle of a raid, and would be dead before his player could do anything.
    /// </summary>
    public const float IN_SMOKE = 6;

    /// <summary>World time until which smoke hides the pilot from creatures.</summary>
    float smokeUntil = float.NegativeInfinity;

    /// <summary>Whether creatures don't notice the pilot yet, as his pod has just come down or his titan is dying.</summary>
    public bool InSmoke => SmokeLeft > 0;

    /// <summary>Seconds for which the smoke still hides the pilot.</summary>
    public float SmokeLeft => Math.Max(0, smokeUntil - WorldTime.Now);

    /// <summary>Hides the pilot from creatures for some seconds, in the smoke of what he has just come out of.</summary>
    public void HideInSmoke(float seconds = IN_SMOKE) => smokeUntil = WorldTime.Now + seconds;

    public override bool IsWhole => IsOut;

    /// <summary>False, since a pilot on foot is no walker.</summary>
    public override bool Machine => false;

    public override bool Exposed =>
        IsOut && !Sheltered && !InSmoke && !(SeatIndex == 0 && Respawn.HeroAway) && !AstroEscape.SeatDead(SeatIndex);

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
    bool Sheltered => SeatIndex == 1 ? Secrets.SeatOnTop(1) : Protagonist.Hidden;

    public override bool HitByEnemy(float grams) =>
        IsOut && !Sheltered && !InSmoke && AstroEscape.Of(SeatIndex) is { } escape && escape.Hit();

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
