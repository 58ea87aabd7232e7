namespace Tarnwel;

// Energy pours from the old backpack into the new one. Then the memory planks follow one by one.
public sealed partial class PackHandover
{
    /// <summary>Seconds in which the energy pours over.</summary>
    const float POUR = 2.4f;

    /// <summary>Value of a timer that doesn't run.</summary>
    const float OFF = -1;

    /// <summary>More grams than any backpack holds.</summary>
    const float ALL_GRAMS = 1000;

    /// <summary>
    /// Planks that don't fit into the new backpack are laid down behind the old one, seen from the hero: pixels from its edge to the
    /// first, and from one to the next.
    /// </summary>
    const float PLANK_ASIDE = 8, PLANK_APART = 12;

    /// <summary>Specks in the stream of energy, and their sorting order.</summary>
    const int SPECKS = 8, ORDER_SPECKS = Entity.BAND_FRONT + 2;

    /// <summary>Times per second that a speck goes from the old backpack to the new one.</summary>
    const float TRIPS_PER_SECOND = 1.5f;

    /// <summary>Pixels by which the middle of the stream bends to the left and up, whichever way it flows.</summary>
    static readonly Vector2 BOW = new(-10, 8);
    static readonly Color SPECK_BRIGHT = new Color32(160, 236, 255), SPECK_GLOW = new(0, 0.76f, 1, 0.3f);

    /// <summary>Seconds since the energy began to pour; OFF when it doesn't.</summary>
    float pourT = OFF;

    /// <summary>
    /// Seconds of the pause before the next plank flies: since the last one arrived or, before the first, since all energy had
    /// come over. OFF unless planks are being moved.
    /// </summary>
    float plankT = OFF;

    /// <summary>Planks that are still in the old backpack, and planks that have left it.</summary>
    int planksLeft, planksOut;

    /// <summary>The plank that is flying to the new backpack.</summary>
    MemoryPlank planking;

    /// <summary>Whether energy or planks still go into the new backpack.</summary>
    public bool Pouring => pourT >= 0 || plankT >= 0;

    /// <summary>Number of planks that still wait in old backpacks: in all of them, or in this hero's.</summary>
    public static int PlanksQueued(Protagonist hero = null) =>
        live.Sum(handover => hero == null || handover.Hero == hero ? handover.planksLeft : 0);

    /// <summary>Returns how many planks wait for this hero, and takes them out of the old backpack.</summary>
    public static int TakeQueued(Protagonist h)
    {
        int planks = 0;
        foreach (var handover in live)
            if (h != null && handover.Hero == h) (planks, handover.planksLeft) = (planks + handover.planksLeft, 0);
        return planks;
    }

    /// <summary>Gives the new backpack everything that was in the old one, without a show.</summary>
    void PourAtOnce()
    {
        if (Hero.Lives())
        {
            Hero.HidePack = false;
            Hero.PourIn(ALL_GRAMS);
        }
        (Hero.Alive() ?? World.I.Alive()?.hero.Alive())?.GivePlanks(planksLeft);
        (planksLeft, pourT, plankT) = (0, OFF, OFF);
    }

    void Pour(Protagonist receiver, float dt)
    {
        Vector2 from = Mouth, to = receiver.PackCenter;
        pourT += dt;
        receiver.PourIn(receiver.Energy * dt / POUR);
        Sfx.Hold(this, "workshop_pour", (from.X + to.X) / 2);
        PaintStream(from, to);
        if (pourT < POUR) return;
        receiver.PourIn(ALL_GRAMS);
        (pourT, plankT) = (OFF, planksLeft > 0 ? 0 : OFF);
    }

    void PaintStream(Vector2 from, Vector2 to)
    {
        for (int i = 0; i < SPECKS; i++)
        {
            float flown = Maths.Repeat(i / (float)SPECKS + pourT * TRIPS_PER_SECOND, 1);
            var at = from + (to - from) * flown + BOW * Maths.Sin(flown * Maths.PI);
            Painter.I.Rect(Maths.Round(at), Vector2.One, i % 3 == 0 ? SPECK_BRIGHT : Entity.ENERGY, ORDER_SPECKS, unlit: true);
            Painter.I.Glow(at, 4, SPECK_GLOW, ORDER_SPECKS - 1);
        }
    }

    void TickPlanks(Protagonist receiver, float dt)
    {
        if (planking.Lives() && planking.Busy) return;
        var cfg = GameConfig.I.pack;
        plankT += dt;
        if (plankT < (planksOut == 0 ? cfg.workshopPlankPause : cfg.workshopPlankGap)) return;
        if (planksLeft > 0) SendPlank(receiver);
        else plankT = OFF;
    }

    void SendPlank(Protagonist receiver)
    {
        var from = Mouth;
        float aside = OldHalf + PLANK_ASIDE + PLANK_APART * planksOut;
        planking = new SceneObject("MemoryPlank", stage).Add<MemoryPlank>();
        planking.Init(stage, MemoryPlank.LOOSE_ORDER, mat: null, molOrder: Entity.ORDER_SHOT);
        planking.PourFrom(receiver, from, from.X + aside * Maths.Side(from.X - receiver.X));
        (plankT, planksLeft, planksOut) = (0, planksLeft - 1, planksOut + 1);
        Log.Info($"{who}: планка памяти переливается в новый рюкзак, осталось {planksLeft}");
    }
}
