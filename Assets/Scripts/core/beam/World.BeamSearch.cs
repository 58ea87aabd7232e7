namespace Tarnwel;

/// <summary>Finds what a hero's beam would go to if its button were pressed now.</summary>
public partial class World
{
    /// <summary>The nearest thing found so far. If two are equally near, the one that was looked at first.</summary>
    struct Nearest(Vector2 from)
    {
        public Entity Best;
        public float Distance = float.PositiveInfinity;

        public void Look(Entity e)
        {
            float d = BeamReach(from, e);
            if (d < Distance) (Best, Distance) = (e, d);
        }

        public void LookAll<T>(List<T> list) where T : Entity
        {
            foreach (var e in list) Look(e);
        }
    }

    public Entity FindBeamTarget(Protagonist r)
    {
        if (!r.Lives() || !r.Machine || r.Offline || Secrets.SeatInside(r.SeatNo)) return null;
        var from = BeamFrom(r);
        if (float.IsFinite(BeamReach(from, r.BeamLock))) return r.BeamLock;
        var found = new Nearest(from);
        LookAtThings(ref found);
        LookAtWrecks(ref found, r);
        LookAtBase(ref found);
        return BesideSecret(r, KeepChoice(r, from, found));
    }

    /// <summary>The beam doesn't jump to and fro between two things that are about equally near.</summary>
    static Entity KeepChoice(Protagonist r, Vector2 from, Nearest found)
    {
        float d = BeamReach(from, r.Candidate);
        bool keeps = float.IsFinite(d) && (found.Best == null || d - found.Distance <= GameConfig.I.beam.switchMargin);
        return keeps ? r.Candidate : found.Best;
    }

    /// <summary>Something in a secret room next to the hero comes before whatever lies farther off.</summary>
    static Entity BesideSecret(Protagonist r, Entity e)
    {
        bool farther = e != null && Secrets.Partner(r.SeatNo) && Math.Abs(e.X - r.X) > Secrets.ChosenDist(r.SeatNo);
        return farther ? null : e;
    }
}
