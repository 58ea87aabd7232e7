namespace Tarnwel;

// Finds the thing under the pointer.
public static partial class Inspector
{
    /// <summary>Pixels around the pointer in which a thing is found.</summary>
    const float PICK_R = 30;

    /// <summary>Seconds between two searches for things of the kinds in SCENERY.</summary>
    const float SCENERY_EVERY = 1;

    /// <summary>Kinds of things for which the scene is searched; the others come from the world's lists.</summary>
    [Lasting(Because.CATALOG)] static readonly Type[] SCENERY =
    [
        typeof(Den), typeof(Grazer), typeof(ParadeDrone), typeof(LaunchTower), typeof(Conveyor),
        typeof(HeroScrap), typeof(AcidSplat), typeof(Hive), typeof(Smelter), typeof(Centrifuge),
    ];

    [Lasting(Because.SCRATCH)] static readonly List<Entity> scenery = [];
    [Lasting(WHY)] static double sceneryAt = double.NegativeInfinity;

    static List<Entity> Scenery()
    {
        if (Time.RealNow < sceneryAt + SCENERY_EVERY) return scenery;
        sceneryAt = Time.RealNow;
        scenery.Clear();
        foreach (var kind in SCENERY) Scenes.AddAll(scenery, kind);
        return scenery;
    }

    /// <summary>Returns the thing under a point of the world, or the nearest one; null if none is near.</summary>
    internal static Component Under(World w, Vector2 at)
    {
        var pick = new PointPick(at, PICK_R);
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && enemy.Hp > 0) Offer(ref pick, enemy);
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Hp > 0) Offer(ref pick, robot);
        OfferAll(ref pick, w.Walls);
        OfferAll(ref pick, w.Turrets);
        OfferAll(ref pick, w.Orbs);
        OfferAll(ref pick, w.Labs);
        OfferAll(ref pick, w.OreNodes);
        OfferAll(ref pick, w.Rocks);
        OfferAll(ref pick, IronPile.All);
        OfferAll(ref pick, w.Annexes);
        OfferAll(ref pick, Crawler.All);
        OfferAll(ref pick, w.Satellites);
        OfferAll(ref pick, w.Cocoons);
        OfferAll(ref pick, w.Wrecks);
        OfferAll(ref pick, w.Caves);
        Offer(ref pick, w.Board);
        OfferAll(ref pick, OreShard.All);
        OfferAll(ref pick, TitanWreckPart.All);
        OfferAll(ref pick, AcidPlant.All);
        OfferAll(ref pick, Scenery());
        Offer(ref pick, w.Factory);
        Offer(ref pick, w.Hq);
        Offer(ref pick, w.Station);
        Offer(ref pick, w.Drone);
        Offer(ref pick, w.Plinth);
        Offer(ref pick, w.Reactor);
        if (w.Reactor.Lives())
        {
            Offer(ref pick, w.Reactor.In);
            Offer(ref pick, w.Reactor.Out);
        }
        var found = WithTreeAndTitan(w, at, float.IsInfinity(pick.Area) ? null : pick.Found, pick.Area) ?? pick.Found;
        return found is ReactorPort && w.Reactor.Lives() ? w.Reactor : found;
    }

    static void OfferAll<T>(ref PointPick pick, List<T> things) where T : Entity
    {
        foreach (var thing in things) Offer(ref pick, thing);
    }

    static void Offer(ref PointPick pick, Entity thing)
    {
        if (thing.Lives()) pick.Consider(thing, Bounds(thing, out var box) ? box : null);
    }

    /// <summary>
    /// Adds the tree, its dome, the titan and his shaft, which are no entities. The tree is preferred to its plinth.
    /// </summary>
    /// <param name="hit">What covers the point until now; null if a thing was found only near it.</param>
    /// <param name="area">Square pixels of the hit's picture; a smaller one wins. The tree and its dome don't set it.</param>
    static Component WithTreeAndTitan(World w, Vector2 at, Component hit, float area)
    {
        if (w.Tree.Alive() is { } tree)
        {
            Component part = null;
            if (tree.InspectTreeBounds(out var box) && box.Covers(at)) part = tree;
            else if (tree.Dome.Lives() && tree.InspectDomeBounds(out box) && box.Covers(at)) part = tree.Dome;
            if (part != null && (hit == null || hit == tree.Plinth || box.W * box.H < area)) hit = part;
        }
        OfferTitan(TitanField.I, at, ref hit, ref area);
        OfferTitan(TitanShaft.I, at, ref hit, ref area);
        return hit;
    }

    static void OfferTitan(Component thing, Vector2 at, ref Component hit, ref float area)
    {
        if (!thing.Lives() || !thing.Enabled || !thing.Object.ActiveInTree) return;
        if (!Bounds(thing, out var box) || !box.Covers(at) || hit != null && box.W * box.H >= area) return;
        (hit, area) = (thing, box.W * box.H);
    }

    /// <summary>Selects a thing and moves the view to it.</summary>
    internal static void Look(Component thing)
    {
        if (!thing.Lives()) return;
        (selected, dirty, stickTop) = (thing, true, true);
        refreshAt = Time.RealNow + REFRESH;
        if (World.I.Alive() is not { } w) return;
        int view = HandView(w);
        hands[view].Stop();
        w.InspectView(view, At(thing), snap: false);
    }
}
