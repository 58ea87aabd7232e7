namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Makes an outpost in the place of a fallen cave, whose props go.</summary>
    /// <param name="built">False if it is still to be built there.</param>
    public Outpost MakeOutpost(float x, int side, bool built)
    {
        var outpost = new SceneObject("Outpost", Stage).Add<Outpost>();
        outpost.Init(Maths.Round(x), side, built);
        Keep(SpanAround(outpost.X, OUTPOST_HALF), outpost);
        DropCaveProps(outpost.X);
        // Whoever broke in the fight for the cave may lie under the receiver's mast, where no beam could choose him.
        foreach (var wreck in Wrecks)
            if (wreck.Lives() && Math.Abs(wreck.X - outpost.Receiver.X) <= OUTPOST_HALF) wreck.X = ClearOfMasts(wreck);
        foreach (var part in TitanWreckPart.All)
            if (part.Lives() && Math.Abs(part.X - outpost.Receiver.X) <= OUTPOST_HALF) part.MakeRoom(this);
        return outpost;
    }

    /// <summary>Makes the pile of parts of which drones build an outpost.</summary>
    public OutpostDepot MakeOutpostDepot(float x)
    {
        var depot = new SceneObject("OutpostDepot", Stage).Add<OutpostDepot>();
        depot.Init(Maths.Round(x));
        Keep(SpanAround(depot.X, Layout.Find(typeof(OutpostDepot)).Half), depot);
        return depot;
    }

    /// <summary>Restores an outpost that was still waiting for its beacon when the party was saved.</summary>
    public void OutpostPending(OutpostSave s)
    {
        var outpost = MakeOutpost(s.x, s.side, built: false);
        var cave = Caves.FindLast(c => c.Lives() && Math.Abs(c.X - s.x) <= SAME_SPOT);
        OutpostBuild.Begin(outpost, cave, OutpostDepot.Nearest(s.x), s.pendingSol, now: false);
    }
}
