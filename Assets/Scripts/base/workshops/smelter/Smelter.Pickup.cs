namespace Tarnwel;

// A heavy drone fetches the engine. The drone lets its four ropes down, and the arms hang them on the engine one after another.
public sealed partial class Smelter
{
    /// <summary>
    /// What the drone does: flies here, sinks to the engine (Wait), lets its ropes down, has them hung on the engine, tries its
    /// weight, carries it to the goal, stands there with it, and reels the empty ropes in. The order counts: steps are compared.
    /// </summary>
    public enum Pick { None, Approach, Wait, Lower, Attach, Test, Away, Rest, Reel }

    /// <summary>Pixels between the engine's top and the drone that waits over it.</summary>
    const float HOVER_GAP = 30;

    /// <summary>Length in pixels of the ropes that dangle from the drone.</summary>
    const float DANGLE_LEN = 22;

    /// <summary>Pixels by which each rope pulls the drone down once an arm has caught it.</summary>
    const float PULL_STEP = 1.6f;

    /// <summary>The roof that the drone must not touch: its left and right end, in pixels from the smelter's x, and its height.</summary>
    const float ROOF_X0 = -205, ROOF_X1 = 100, ROOF_TOP = 198;

    /// <summary>Pixels that the drone stays above the roof.</summary>
    const float OVER_ROOF = 8;

    /// <summary>Pixels from its place at which the drone has arrived.</summary>
    const float NEAR = 2;

    /// <summary>Sorting orders from the engine to the arms, which hang ropes on its front.</summary>
    const int ARMS_OVER_ENGINE = 3;

    /// <summary>Seconds in which the drone sinks towards the engine, tries its weight, and stands at the goal.</summary>
    const float THINK_T = 1.6f, TEST_T = 2.4f, REST_T = 3;

    /// <summary>Minimum seconds for letting the ropes down, and maximum seconds for reeling them in.</summary>
    const float LOWER_T = 3.1f, REEL_T = 5;

    /// <summary>
    /// GRAB_AT: second of its turn at which an arm catches its rope. PULL_T: seconds for which it then drags the rope to the engine.
    /// LEAVE_T: seconds in which it goes back after that.
    /// </summary>
    const float GRAB_AT = 1.6f, PULL_T = 1.7f, LEAVE_T = 0.35f;

    /// <summary>Seconds of an arm's whole turn.</summary>
    const float ATTACH_ONE = GRAB_AT + PULL_T + LEAVE_T;

    /// <summary>Seconds from the start of one arm to the start of the next.</summary>
    const float ATTACH_STEP = 2.75f;

    /// <summary>Pixels by which the drone tugs at the engine to try its weight, and seconds from one tug to the next.</summary>
    const float TUG = 2.2f, TUG_T = 0.8f;

    internal Pick pick;

    /// <summary>Seconds in the current step of the pickup.</summary>
    float pickT;
    HeavyDrone drone;

    /// <summary>Where the drone waits over the engine. It arrives above the roof, and then sinks straight down to here.</summary>
    Vector2 hoverBase;

    /// <summary>How many pixels above that place the drone has arrived.</summary>
    float arrivedAbove;

    /// <summary>How far the ropes have pulled the drone down, how fast it sinks, and how far it will sink, in pixels.</summary>
    float pull, pullV, pullWant;

    /// <summary>Point at which each arm caught its rope, relative to the smelter.</summary>
    readonly Vector2[] grabPt = new Vector2[ARMS];

    /// <summary>Points to which the arms hang the ropes, relative to the engine's foot.</summary>
    Vector2[] hooks;

    /// <summary>The engine, from the moment when a drone comes for it.</summary>
    SpriteRenderer cargoR;

    /// <summary>Outlines of the engine and of the hall, on which the drone's jets break.</summary>
    DroneJet.Solid cargoSolid, factorySolid;

    /// <summary>Where the drone sets the engine down, its sorting order there, and who is told then.</summary>
    Vector2 drop;
    int groundOrder;
    Action<SpriteRenderer> delivered;

    public override bool CargoLifted => stage == Stage.Pickup && pick >= Pick.Away;

    /// <summary>
    /// Lets a free drone fetch the engine; false if it can't. "delivered" is called with the engine once that stands at its goal.
    /// </summary>
    /// <param name="dropAt">World x at which the drone sets the engine down; dropY is the height of what it then stands on.</param>
    /// <param name="cargoLayer">Sorting order of the engine until then; groundLayer is the one from then on.</param>
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, float dropY, Action<SpriteRenderer> delivered)
    {
        if (!Ready || !d.Lives() || !d.Free) return false;
        (drone, drop, groundOrder, this.delivered) = (d, new(Maths.Round(dropAt), dropY), groundLayer, delivered);
        cargoR = new SceneObject(ENGINE, Object.Parent) { Position = new(X + DOCK, DOCK_Y) }.Add<SpriteRenderer>();
        (cargoR.Sprite, cargoR.Material, cargoR.Order) = (FirstFrame(ENGINE), World.LitMaterial, cargoLayer);
        armsR.Order = Math.Max(Band + L_GEAR, cargoLayer + ARMS_OVER_ENGINE);

        cargoSolid = new(Array.ConvertAll(engPx, IsSolid), engW, engH) { At = ((int)X + DOCK - engW / 2, DOCK_Y) };
        factorySolid ??= new(Array.ConvertAll(basePx, IsSolid), CW, CH) { At = ((int)X + CX0, 0) };
        d.Jet.AddSolid(cargoSolid);
        d.Jet.AddSolid(factorySolid);
        d.ClearObstacles();
        d.Obstacle(X + ROOF_X0, X + ROOF_X1, ROOF_TOP);

        hoverBase = new(X + DOCK, DOCK_Y + engH + HOVER_GAP);
        d.HoverAt(hoverBase with { Y = Math.Max(hoverBase.Y, ROOF_TOP + OVER_ROOF) });
        stage = Stage.Pickup;
        Go(Pick.Approach);
        return true;
    }

    void Go(Pick step) => (pick, pickT) = (step, 0);

    void PickTick(float dt)
    {
        const float PULL_STIFFNESS = 36, PULL_DRAG = 3.6f;
        if (!drone.Lives())
        {
            LoseDrone();
            return;
        }
        pullV += ((pullWant - pull) * PULL_STIFFNESS - pullV * PULL_DRAG) * dt;
        pull += pullV * dt;
        float before = pickT;
        pickT += dt;
        if (pick is >= Pick.Wait and <= Pick.Test) drone.HoldAt(hoverBase + new Vector2(0, StillAbove() + Tug() - pull));
        if (pick == Pick.Attach) HangRopes(before);
        switch (pick)
        {
            case Pick.Approach when drone.Hovering && Math.Abs(drone.Pos.X - hoverBase.X) < NEAR: Sink(); break;
            case Pick.Wait when pickT >= THINK_T: LowerRopes(); break;
            case Pick.Lower when drone.Ropes.Dangling && pickT >= LOWER_T: Go(Pick.Attach); break;
            case Pick.Attach when AttachT(ARMS - 1) >= ATTACH_ONE: Go(Pick.Test); break;
            case Pick.Test when pickT >= TEST_T: FlyOff(); break;
            case Pick.Away when drone.Landed && Math.Abs(drone.Pos.X - drop.X) < NEAR: Arrive(); break;
            case Pick.Rest when pickT >= REST_T: SetDown(); break;
            case Pick.Reel when drone.RopesIn || pickT > REEL_T: SendHome(); break;
        }
    }

    /// <summary>Returns the pixels that the drone still has to sink to its place over the engine.</summary>
    float StillAbove() => pick == Pick.Wait ? arrivedAbove * (1 - Ease.Smooth(pickT / THINK_T)) : 0;

    /// <summary>Returns the pixels by which the drone has pulled itself up in its present tug; 0 while it doesn't try the weight.</summary>
    float Tug()
    {
        float swing = pick == Pick.Test ? Math.Max(0, Maths.Sin(MathF.Tau * pickT / TUG_T)) : 0;
        return TUG * swing * swing;
    }

    /// <summary>Seconds since this arm's turn began; negative before.</summary>
    float AttachT(int arm) => pickT - ATTACH_STEP * arm;
}
