namespace Tarnwel;

// Lets grams come in and go out: in a stream, one by one, or all at once. What is spent goes to a wall by a beam.
public sealed partial class PackStand
{
    /// <summary>How many times faster grams flow while the stand tests itself.</summary>
    const float TEST_FLOW = 10;

    /// <summary>Grams that are too few to count.</summary>
    const float NEGLIGIBLE_GRAMS = 0.0001f;

    /// <summary>Upward speed that a shake gives the grains, in pixels per second, and the greatest sideways one as a share of it.</summary>
    const float SHAKE = 90, SHAKE_ASIDE = 0.35f;

    /// <summary>Shares of its full length by which a beam grows per second, and by which its grains move on.</summary>
    const float REACH_SPEED = Protagonist.REACH_SPEED, BEAM_SPIN = 0.5f;

    /// <summary>Whether grams stream in, or out, until that is switched off.</summary>
    public bool Pouring, Draining;

    /// <summary>True while grams stream in until all packs are full, or out until all are empty. Then it ends by itself.</summary>
    public bool Filling { get; private set; }
    public bool Emptying { get; private set; }

    /// <summary>How far the grains of all beams have moved on, from 0 to 1 and again.</summary>
    float beamPhase;

    static float FlowRate => GameConfig.I.beam.Flow * (SelfTest ? TEST_FLOW : 1);

    /// <summary>Begins or stops to fill the packs. They aren't emptied at the same time.</summary>
    public void ToggleFill()
    {
        (Filling, Emptying) = (!Filling, false);
    }

    public void ToggleEmpty()
    {
        (Emptying, Filling) = (!Emptying, false);
    }

    /// <summary>Orders a gram more for each backpack.</summary>
    public void OfferAll()
    {
        foreach (var carrier in carriers) carrier.OrderIn += 1;
    }

    /// <summary>Orders a gram more out of each backpack.</summary>
    public void SpendAll()
    {
        foreach (var carrier in carriers) carrier.OrderOut += 1;
    }

    public void StopOrders()
    {
        Filling = Emptying = Pouring = Draining = false;
        foreach (var carrier in carriers) carrier.OrderIn = carrier.OrderOut = 0;
    }

    /// <summary>
    /// Fills all backpacks at once. They are emptied first, because grains that lie about would be in the way of even rows.
    /// </summary>
    public void FillNow()
    {
        EmptyNow();
        foreach (var carrier in carriers) carrier.Pack.Stock(carrier.Pack.Capacity);
    }

    public void EmptyNow()
    {
        StopOrders();
        foreach (var carrier in carriers) carrier.Pack.Clear();
    }

    public void ShakeAll()
    {
        foreach (var carrier in carriers) carrier.Pack.Shake(new(Dice.Range(-SHAKE_ASIDE, SHAKE_ASIDE) * SHAKE, SHAKE));
    }

    /// <summary>Puts a computer part into each backpack.</summary>
    /// <param name="kind">The part's frame in the sheet "pack_cpu".</param>
    public void AddPart(int kind)
    {
        foreach (var carrier in carriers) carrier.Pack.AddPart(kind);
    }

    public void RemovePart(int kind)
    {
        foreach (var carrier in carriers) carrier.Pack.RemovePart(kind);
    }

    /// <summary>Number of parts of a kind in all backpacks together.</summary>
    public int PartCount(int kind)
    {
        int count = 0;
        foreach (var carrier in carriers) count += carrier.Pack.PartCount(kind);
        return count;
    }

    /// <summary>Empties all backpacks and puts the carriers back in their places.</summary>
    public void ResetAll()
    {
        StopOrders();
        foreach (var carrier in carriers)
        {
            carrier.Pack.Clear();
            carrier.Pack.ClearParts();
            (carrier.V, carrier.X) = (0, carrier.Home);
        }
    }

    /// <summary>Lets grams into a carrier's backpack and out of it, as its orders and the stand's switches say.</summary>
    /// <param name="most">Grams that can move in this frame.</param>
    void Move(Carrier carrier, float most)
    {
        bool pours = GameInput.Held(GameInput.Command.Up) || Pouring || Filling;
        bool spends = GameInput.Beam() || Draining || Emptying;
        float come = pours ? most : Math.Min(carrier.OrderIn, most), go = spends ? most : Math.Min(carrier.OrderOut, most);
        carrier.Took = carrier.Pack.Pour(come);
        carrier.Gave = carrier.Pack.Spend(go);
        if (!pours) carrier.OrderIn = Rest(carrier.OrderIn - carrier.Took, carrier.Pack.Full);
        if (!spends) carrier.OrderOut = Rest(carrier.OrderOut - carrier.Gave, carrier.Pack.Energy <= NEGLIGIBLE_GRAMS);
    }

    /// <summary>
    /// Returns what is left of an order; one that can't be carried out is dropped. While a falling grain keeps the next one out,
    /// the order stays.
    /// </summary>
    static float Rest(float order, bool impossible) => impossible || order < NEGLIGIBLE_GRAMS ? 0 : order;

    /// <summary>Ends the filling once all backpacks are full, and the emptying once all are empty.</summary>
    void EndFlow()
    {
        bool full = Filling && carriers.TrueForAll(static carrier => carrier.Pack.Full);
        bool empty = Emptying && carriers.TrueForAll(static carrier => carrier.Pack.Energy <= NEGLIGIBLE_GRAMS);
        if (!full && !empty) return;
        (Filling, Emptying) = (Filling && !full, Emptying && !empty);
    }

    void DrawBeams(float dt)
    {
        beamPhase = Maths.Repeat(beamPhase + BEAM_SPIN * dt, 1);
        foreach (var carrier in carriers)
        {
            var top = carrier.Pack.MastFoot + new Vector2(0, Backpack.MAST_LEN);
            Vector2 sink = carrier.Sink.BeamAnchor();
            bool near = Vector2.Distance(top, sink) <= GameConfig.I.beam.Reach;
            carrier.Pack.SetMast(near || carrier.Gave > 0 || carrier.Took > 0, flow: 0);
            bool live = near && carrier.Pack.MastOut && carrier.Gave > 0;
            carrier.Reach = Maths.Toward(carrier.Reach, live ? 1 : 0, REACH_SPEED * dt);
            if (carrier.Reach > 0.01f)
                Flash.Beam(carrier.Pack.MastTip, sink, Entity.ENERGY, beamPhase, BEAM_ORDER, carrier.Reach);
            if (live) Pay(carrier.Sink, carrier.Gave);
        }
    }

    /// <summary>Pays the wall, which begins again at 0 once its full price is paid, so that it can always take more.</summary>
    static void Pay(Wall sink, float grams)
    {
        sink.Paid += grams;
        if (sink.Paid >= Wall.Cost(level: 0) - 0.01f) sink.Paid = 0;
    }
}
