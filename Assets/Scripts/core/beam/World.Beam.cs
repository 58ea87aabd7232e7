namespace Tarnwel;

// Whom the heroes' beams would go to, and how far a beam reaches. Distances are mostly sideways: height hardly counts.
public partial class World
{
    /// <summary>Weight of a vertical pixel in the distance by which a beam chooses; a horizontal one counts 1.</summary>
    const float BEAM_RISE_WEIGHT = 0.1f;

    /// <summary>The thing that the first player's beam would go to; null for none.</summary>
    public Entity BeamCandidate
    {
        get => hero.Lives() ? hero.Candidate : null;
        set
        {
            if (hero.Lives()) hero.Candidate = value;
        }
    }

    /// <summary>The seat whose hero would beam to this thing, −1 for none.</summary>
    public int BeamChooser(Entity thing)
    {
        if (!thing.Lives()) return -1;
        if (BeamCandidate == thing) return 0;
        return Seat.Second.Hero.Lives() && Seat.Second.Hero.Candidate == thing ? 1 : -1;
    }

    /// <summary>Whether a hero's beam is on a thing now.</summary>
    public bool BeamHeldBy(Entity thing) =>
        thing.Lives() && (BeamsTo(Protagonist, thing) || BeamsTo(Seat.Second.Hero, thing));

    static bool BeamsTo(Protagonist walker, Entity thing) => walker.Lives() && walker.BeamTarget == thing;

    /// <summary>Point from which a hero's reach is measured.</summary>
    public static Vector2 BeamFrom(Protagonist walker)
    {
        var top = MastTop(walker);
        return GameConfig.I.beam.RangeFromTip ? top : new(walker.X, top.Y);
    }

    /// <summary>The tip of a thing's mast when it is all the way out.</summary>
    public static Vector2 MastTop(Entity thing) => thing.Pos + thing.AntennaFoot() + new Vector2(0, thing.AntennaLen());

    /// <summary>Distance by which a beam chooses its target; infinite if the thing can't be reached.</summary>
    public static float BeamReach(Vector2 from, Entity thing)
    {
        if (!thing.Lives() || !thing.Enabled || !thing.Object.ActiveInTree) return float.PositiveInfinity;
        var top = MastTop(thing);
        float dx = Math.Abs(top.X - from.X);
        if (dx >= GameConfig.I.beam.Reach || !thing.HasAntenna()) return float.PositiveInfinity;
        return dx + BEAM_RISE_WEIGHT * Math.Abs(top.Y - from.Y);
    }

    /// <summary>
    /// Returns by how many pixels a hero right below a mast at this point is nearer to it than to a thing's mast. Infinite if
    /// the thing is a wreck or walks about, because it doesn't stay there.
    /// </summary>
    static float MastRoom(Vector2 mast, Entity thing)
    {
        if (!thing.Lives() || !thing.Enabled || !thing.Object.ActiveInTree || thing.Roams || thing is Wreck)
            return float.PositiveInfinity;
        float room = MastRoom(mast, MastTop(thing));
        return thing.LaterTip is { } tip ? Math.Min(room, MastRoom(mast, thing.Pos + tip)) : room;
    }

    static float MastRoom(Vector2 mast, Vector2 other)
    {
        var apart = Vector2.Abs(other - mast);
        return apart.X - BEAM_RISE_WEIGHT * apart.Y;
    }

    /// <summary>
    /// Whether a hero can choose between a mast at this point and all others by where he stands. Of masts closer together the
    /// beam keeps to the one that it met first.
    /// </summary>
    internal bool MastStandsClear(Vector2 mast)
    {
        // Camels walk about, but always come back to the same places.
        return ClearOfOtherMasts(mast) &&
            (!Caravan.Lives() || Caravan.MastTips(Caravan.X).All(tip => MastRoom(mast, tip) > GameConfig.I.beam.switchMargin));
    }

    /// <summary>
    /// Like MastStandsClear, but for something that comes to lie there: broken robots, a titan's parts and players' wrecked walkers
    /// count too. A titan's parts and lying walkers don't keep off their own kind: whichever is paid for first frees the others.
    /// </summary>
    /// <param name="onWrecks">
    /// Whether it may lie on broken robots and on a titan's parts: they can be paid for, while other masts may stand there for good.
    /// </param>
    internal bool CanLieClear(Entity thing, Vector2 mast, bool onWrecks = false)
    {
        return MastStandsClear(mast) &&
            (onWrecks || Wrecks.TrueForAll(wreck => wreck == thing || Clear(wreck, wreck.RestX))) &&
            (onWrecks || thing is TitanWreckPart || TitanWreckPart.All.TrueForAll(part => part.Ordered || Clear(part, part.Rest))) &&
            (thing is Protagonist || HeroWreckMast.All.TrueForAll(lying => Clear(lying, lying.X)));

        bool Clear(Entity other, float at) =>
            !other.Lives() || MastRoom(mast, MastTop(other) + new Vector2(at - other.X, 0)) > GameConfig.I.beam.switchMargin;
    }

    /// <summary>Like MastStandsClear, but the caravan's own masts don't count.</summary>
    internal bool ClearOfOtherMasts(Vector2 mast)
    {
        var crowding = new Nearest(mast, standing: true);
        LookAtThings(ref crowding);
        LookAtBase(ref crowding);
        return crowding.Distance > GameConfig.I.beam.switchMargin;
    }

    /// <summary>Whether the beam of a hero in his walker can reach a thing now.</summary>
    public bool BeamReaches(Protagonist walker, Entity thing) =>
        walker.Lives() && walker.Machine && float.IsFinite(BeamReach(BeamFrom(walker), thing));
}
