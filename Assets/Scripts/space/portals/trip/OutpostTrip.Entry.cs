namespace Tarnwel;

// The way in: the walker steps into the portal's field, pours down the slit under it, and gathers there into a clot.
// Walk, Merge, Hang and Dive run in the steps of these names, and go on to the next step when it is time.
public partial class OutpostTrip
{
    void Walk()
    {
        if (t < T_WALK) return;
        step = Step.Merge;
        Sfx.At("outpost_trip_merge", x);
        hero.AllLayers(layers);
        if (layers.Count == 0) return;
        morph.TakeFrom(layers, hero.X);
        morph.Seep(hole: new(op.X, 0), DEPTH, now: t, seconds: Cfg.seepTime, orderAbove: hero.Band + L_MORPH,
            orderUnder: ORDER_SPARKS, layers[0].SortingLayer);
    }

    void Merge()
    {
        op.Collapse = Ease.Smooth(Merged);
        SlitCheck();
        if (Merged < 1) return;
        ShowHero(on: false);
        step = Step.Hang;
    }

    void Hang()
    {
        op.Collapse = 1;
        SlitCheck();
        if (t >= T_DIVE0) (screen, step) = (PortalScreen.Make(Object, seat), Step.Dive);
    }

    void Dive()
    {
        SlitCheck();
        if (t < T_DIVE1) return;
        World.I.SetViewTarget(seat, this);
        step = Step.Under;
    }

    /// <summary>Notes the moment in which the clot begins to form under the slit.</summary>
    void SlitCheck()
    {
        if (diveSplashT >= 0 || t < FormFrom) return;
        diveSplashT = t;
        Sfx.At("outpost_trip_dive", x);
        GameTrace.Ev(TRACE, $"нырок {seat}");
    }
}
