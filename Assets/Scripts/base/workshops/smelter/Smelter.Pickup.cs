namespace Tarnwel;

// A heavy drone fetches the engine. It lets its four ropes down, and the arms hang them on the engine one after another.
public sealed partial class Smelter
{
    public enum Pick { None, Approach, Wait, Lower, Attach, Test, Away, Rest, Reel }

    /// <summary>Pixels: the drone above the engine, its dangling ropes, and how far each hung rope pulls it down.</summary>
    const float HOVER_GAP = 30, DANGLE_LEN = 22, PULL_STEP = 1.6f;

    /// <summary>
    /// Pixels that the drone keeps clear of: the roof's left and right edge and its height, and the room above that.
    /// </summary>
    const float ROOF_X0 = -205, ROOF_X1 = 100, ROOF_TOP = 198, OVER_ROOF = 8;

    /// <summary>Pixels from its place at which the drone has arrived.</summary>
    const float NEAR = 2;

    /// <summary>Seconds that each step of the pickup takes.</summary>
    const float THINK_T = 1.6f, LOWER_T = 3.1f, TEST_T = 2.4f, REST_T = 3, REEL_T = 5;

    /// <summary>
    /// Seconds in which an arm reaches its rope, drags it, and is done; and between one arm's start and the next one's.
    /// </summary>
    const float GRAB_AT = 1.6f, PULL_T = 1.7f, ATTACH_ONE = 3.65f, ATTACH_STEP = 2.75f;

    /// <summary>The drone tries the load by tugs: pixels of a tug, and seconds from one to the next.</summary>
    const float TUG = 2.2f, TUG_T = 0.8f;

    internal Pick pick;
    float pickT;
    HeavyDrone drone;
    Vector2 hoverBase;

    /// <summary>Pixels by which the ropes have pulled the drone down, the speed of that, and where it tends.</summary>
    float pull, pullV, pullWant;

    /// <summary>By arm: where it caught its rope, and where on the engine that belongs.</summary>
    readonly Vector2[] grabPt = new Vector2[ARMS];
    Vector2[] hooks;

    /// <summary>The engine once it has a picture of its own, and the shapes on which the drone's jets break.</summary>
    SpriteRenderer cargoR;
    DroneJet.Solid cargoSolid, factorySolid;

    Vector2 drop;
    int groundOrder;
    Action<SpriteRenderer> delivered;

    public override bool CargoLifted => stage == Stage.Pickup && pick >= Pick.Away;

    /// <summary>Hands the engine to a free drone; told about the picture once it stands.</summary>
    public bool Pickup(HeavyDrone d, float dropAt, int cargoLayer, int groundLayer, float dropY, Action<SpriteRenderer> delivered)
    {
        if (!Ready || !d.Lives() || !d.Free) return false;
        (drone, drop, groundOrder, this.delivered) = (d, new(Maths.Round(dropAt), dropY), groundLayer, delivered);
        cargoR = new SceneObject(ENGINE, Object.Parent) { Position = new(X + DOCK, DOCK_Y) }.Add<SpriteRenderer>();
        (cargoR.Sprite, cargoR.Material, cargoR.Order) = (FirstFrame(ENGINE), World.LitMaterial, cargoLayer);
        armsR.Order = Math.Max(Band + L_GEAR, cargoLayer + 3);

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
        if (pick is >= Pick.Wait and <= Pick.Test) drone.HoldAt(hoverBase + new Vector2(0, Tug() - pull));
        if (pick == Pick.Attach) HangRopes(before);
        switch (pick)
        {
            case Pick.Approach when drone.Hovering && Math.Abs(drone.Pos.X - hoverBase.X) < NEAR: Go(Pick.Wait); break;
            case Pick.Wait when pickT >= THINK_T: LowerRopes(); break;
            case Pick.Lower when drone.Ropes.Dangling && pickT >= LOWER_T: Go(Pick.Attach); break;
            case Pick.Attach when AttachT(ARMS - 1) >= ATTACH_ONE: TryLoad(); break;
            case Pick.Test when pickT >= TEST_T: FlyOff(); break;
            case Pick.Away when drone.Landed && Math.Abs(drone.Pos.X - drop.X) < NEAR: Arrive(); break;
            case Pick.Rest when pickT >= REST_T: SetDown(); break;
            case Pick.Reel when drone.RopesIn || pickT > REEL_T: SendHome(); break;
        }
    }

    float Tug()
    {
        float swing = pick == Pick.Test ? Math.Max(0, Maths.Sin(MathF.Tau * pickT / TUG_T)) : 0;
        return TUG * swing * swing;
    }

    /// <summary>Seconds since it became this arm's turn.</summary>
    float AttachT(int arm) => pickT - ATTACH_STEP * arm;
}
