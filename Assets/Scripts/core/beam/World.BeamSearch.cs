namespace Tarnwel;

// Finds what a hero's beam would go to if its button were pressed now.
public partial class World
{
    /// <summary>The nearest thing found so far. If two are equally near, the one that was looked at first.</summary>
    /// <param name="standing">Whether to look for what crowds a mast at "from", and not for what a beam reaches from there.</param>
    struct Nearest(Vector2 from, bool standing = false)
    {
        public Entity Best;
        public float Distance = float.PositiveInfinity;

        /// <summary>Takes a thing if it is nearer than all before it.</summary>
        public void Look(Entity e)
        {
            float d = standing ? MastRoom(from, e) : BeamReach(from, e);
            if (d < Distance) (Best, Distance) = (e, d);
        }

        public void LookAll<T>(List<T> list) where T : Entity
        {
            foreach (var e in list) Look(e);
        }
    }

    public Entity FindBeamTarget(Protagonist walker)
    {
        if (!walker.Lives() || !walker.Machine || walker.Offline || Secrets.SeatInside(walker.SeatNo)) return null;
        var from = BeamFrom(walker);
        if (float.IsFinite(BeamReach(from, walker.BeamLock))) return walker.BeamLock;
        var found = new Nearest(from);
        LookAtThings(ref found);
        LookAtMachines(ref found, walker);
        LookAtBase(ref found);
        return UnlessPlankIsNearer(walker, KeepChoice(walker, from, found));
    }

    /// <summary>
    /// Returns the last frame's choice while it is in reach and nothing is clearly nearer, else the nearest thing. So the choice
    /// doesn't jump to and fro between two neighbours. A warlord gives way at once to what falls at his feet.
    /// </summary>
    Entity KeepChoice(Protagonist walker, Vector2 from, Nearest found)
    {
        var last = walker.Candidate is Warlord lord && StandsOverFallen(lord) ? null : walker.Candidate;
        float distance = BeamReach(from, last);
        float margin = GameConfig.I.beam.switchMargin;
        bool keeps = float.IsFinite(distance) && (found.Best == null || distance - found.Distance <= margin);
        return keeps ? last : found.Best;
    }

    /// <summary>
    /// Returns the chosen thing, or null if a memory plank is nearer to the hero, who has room for it: the beam goes to that then.
    /// </summary>
    static Entity UnlessPlankIsNearer(Protagonist walker, Entity chosen)
    {
        int seat = walker.SeatNo;
        bool farther = chosen != null && Secrets.Chosen(seat) != null && Math.Abs(chosen.X - walker.X) > Secrets.ChosenDist(seat);
        return farther && walker.HasPlankRoom ? null : chosen;
    }
}
