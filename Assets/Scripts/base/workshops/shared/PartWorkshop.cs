namespace Tarnwel;

/// <summary>
/// What <see cref="Hive"/> and <see cref="Centrifuge"/>, the carousel, have in common: a heavy drone lands on their roof to take
/// the finished part away.
/// </summary>
public abstract partial class PartWorkshop : RocketWorkshop
{
    /// <summary>Seconds; a longer frame counts as this long.</summary>
    protected const float LONGEST_STEP = 0.1f;

    /// <summary>Strength in pixels of the camera's shake while the lift under the part runs, and when it stops.</summary>
    const float TIER_HUM = 0.25f, TIER_THUD = 0.9f;

    /// <summary>Seconds for which the camera shakes when a lift stops.</summary>
    const float TIER_THUD_TIME = 0.28f;

    /// <summary>Seconds since the current stage began, and since the world was loaded.</summary>
    protected float stageT, clock;

    /// <summary>Where the drone lands and takes hold of the part.</summary>
    protected internal DronePad pad;
    protected PartPicture part;

    public override bool CargoLifted => HandingOver && pad.Lifted;

    /// <summary>Whether the lamps signal that the part can be fetched, until the pad has hold of the drone.</summary>
    protected bool Beckons => Ready || HandingOver && pad.Busy && pad.ClampT <= 0;

    protected override void MakeReady()
    {
        FinishPart();
        pad.LegT = pad.LegWant = 1;
        OpenAtOnce();
    }

    /// <summary>Finishes the part at once, as a cheat, if nothing is begun here and no robot is on its way in.</summary>
    public void Rush()
    {
        if (Started || Shipped || Array.Exists(Bays, static bay => bay.Taken)) return;
        FinishPart();
        BeginOpening();
    }

    /// <summary>Begins an empty picture for the part that comes next.</summary>
    protected abstract void NewPart();
    /// <summary>Completes the part's picture at once.</summary>
    protected abstract void FinishPart();
    /// <summary>Begins to open the building for the finished part, and forgets the robots of which it was made.</summary>
    protected abstract void BeginOpening();

    /// <summary>Makes the workshop ready at once, with everything where its movements end.</summary>
    protected abstract void OpenAtOnce();

    internal SpriteRenderer Layer(string name, Sprite sprite, float x, float y, int order) =>
        Object.AddSprite(name, World.LitMaterial, Band + order, sprite, new(x, y));

    protected static void Place(SpriteRenderer layer, float x, float y) => layer.Object.LocalPosition = Maths.Round(x, y);

    /// <summary>True at random, perSecond times per second on average. Use this only for what is shown.</summary>
    protected static bool HappensNow(float perSecond, float dt) => SharedRandom.Chance(perSecond * dt);

    /// <summary>
    /// A random number from −most to most for what trembles on a picture. It changes from frame to frame, but not in a pause.
    /// </summary>
    /// <param name="which">Tells apart several that tremble in one frame.</param>
    protected float Tremble(float most, int which = 0) => most * (2 * Maths.Hash01(clock + which) - 1);

    /// <summary>Plays a sound, unless it was played less than "gap" seconds ago.</summary>
    protected void PlayPaced(string clip, float gap, ref float played)
    {
        if (WorldTime.Now - played <= gap) return;
        played = WorldTime.Now;
        Sfx.At(clip, X);
    }

    protected void Shake(float amplitude, float seconds, bool swell) => World.I.Alive()?.Shake(amplitude, seconds, X, swell);

    /// <summary>Plays sound and shake when the lift under the part starts and when it stops.</summary>
    protected void PlayLift(in Motion lift, float seconds, string moveClip, string stopClip)
    {
        if (!lift.Began && !lift.Ended) return;
        Shake(lift.Began ? TIER_HUM : TIER_THUD, lift.Began ? seconds : TIER_THUD_TIME, swell: lift.Began);
        Sfx.At(lift.Began ? moveClip : stopClip, X);
    }

    /// <summary>Whether anything within "half" pixels of the workshop's middle is seen and worth painting.</summary>
    protected bool InSight(float half, DecorCanvas canvas) =>
        !App.Batch && (!World.I.Lives() || World.I.OnScreen(X, half) || canvas.Seen);
}
