namespace Tarnwel;

// The two pedestals. A paid one calls a miner, and the arms lift his picture onto it; he himself waits hidden until he melts.
public sealed partial class Smelter
{
    public enum BayStage { Idle, Calling, Placing, OnPedestal, Gone }

    internal sealed class Bay(int index, HivePay pay, FactoryCall order)
    {
        public readonly int I = index;
        public readonly HivePay Pay = pay;
        public readonly FactoryCall Order = order;
        public BayStage Stage;

        /// <summary>Seconds that the bay has been in its stage.</summary>
        public float T;

        /// <summary>
        /// The robot until it melts, with the layers that it had shown; then its record, until the engine is done.
        /// </summary>
        public Robot Who;
        public SpriteRenderer[] Hidden = [];
        public RobotSave Spent;

        /// <summary>
        /// The robot's picture, bottom row first; the middle of that row, and where that was when it was taken.
        /// </summary>
        public Color32[] Px;
        public int H;
        public Vector2 At, From;
        public bool Landed;

        /// <summary>While the robot melts: the hook's height, and how far the rest of it has slipped from the fingers.</summary>
        public LavaBath.Melt Melt;
        public float Hook = float.NaN, Slip;
    }

    /// <summary>Heights in pixels of a pedestal, of the foot of its mast, and of the pips of its price.</summary>
    const int PED_H = 10, MAST_FOOT = 8, PIPS_Y = 5;

    /// <summary>Pixels by which a miner rises above the straight way onto his pedestal.</summary>
    const int HOP = 12;

    /// <summary>Height in pixels of the light that calls a miner.</summary>
    const int BLINKER_H = 4;

    /// <summary>Seconds in which the arms reach a robot, carry it, and let go.</summary>
    const float REACH_T = 1.2f, CARRY_T = 2.4f, LET_T = 0.6f;

    /// <summary>By bay: its pedestal, where its robot is called to, its mast, and how far the pips are off the mast.</summary>
    static readonly int[] PAD = [92, 266], SPOT = [122, 302], MAST = [76, 282], PIPS_DX = [0, 1];

    internal Bay[] bays = [];

    Bay MakeBay(int i)
    {
        var pay = new SceneObject(i == 0 ? "smelter_pay_l" : "smelter_pay_r", Object.Parent).Add<HivePay>();
        float x = X + MAST[i];
        pay.Init(x, x + PIPS_DX[i], Cfg.dipCost, side: i == 0 ? -1 : 1, MAST_FOOT, PIPS_Y,
            static () => GameConfig.I.beam.smelterMast);
        (pay.BeamDrop, pay.Open) = (0, true);
        return new(i, pay, new(this, Robot.Role.Miner, X + SPOT[i]));
    }

    void BayTick(Bay b, float dt)
    {
        b.T += dt;
        switch (b.Stage)
        {
            case BayStage.Idle: AwaitPay(b); break;
            case BayStage.Calling: AwaitRobot(b); break;
            case BayStage.Placing: Place(b); break;
        }
        if (b.Stage != BayStage.Calling) return;
        Blinker.Call(Robot.Role.Miner, new(X + MAST[b.I] - 2, MAST_FOOT), Band + 2, BLINKER_H, Blinker.Seed(b.Pay), call: true);
    }

    void AwaitPay(Bay b)
    {
        b.Order.Open = false;
        b.Pay.Open = !Started && !Shipped && engPx != null;
        if (!b.Pay.Open || !b.Pay.Full) return;
        b.Pay.Spend();
        (b.Pay.Open, b.Stage, b.T) = (false, BayStage.Calling, 0);
    }

    void AwaitRobot(Bay b)
    {
        (b.Order.Open, b.Order.X) = (true, X + SPOT[b.I]);
        if (b.Order.Take("постамент «Купели»") is not { } robot) return;
        b.Hidden = Array.FindAll(robot.Object.GetAll<SpriteRenderer>(), static layer => layer.Enabled);
        (b.Px, b.H) = Snap(robot, b.Hidden) ?? StandIn();
        foreach (var layer in b.Hidden) layer.Enabled = false;
        b.At = b.From = robot.Pos - Pos;
        (b.Who, b.Stage, b.T, b.Landed) = (robot, BayStage.Placing, 0, false);
    }

    void Place(Bay b)
    {
        float carried = Maths.Clamp01((b.T - REACH_T) / CARRY_T);
        b.At = Maths.Lerp(b.From, Pedestal(b.I), Ease.Smooth(carried)) + new Vector2(0, HOP * Maths.Sin(MathF.PI * carried));
        if (!b.Landed) Sfx.Hold(b, "smelt_grab", X + b.At.X);
        if (!b.Landed && b.T >= REACH_T + CARRY_T)
        {
            b.Landed = true;
            Sfx.At("smelt_set", X + PAD[b.I]);
        }
        if (b.T >= REACH_T + CARRY_T + LET_T) (b.At, b.Stage) = (Pedestal(b.I), BayStage.OnPedestal);
    }

    static Vector2 Pedestal(int bay) => new(PAD[bay], PED_H);

    /// <summary>Makes a waiting smelter begin, as a cheat.</summary>
    public void Rush()
    {
        if (!Started && !Shipped) Launch();
    }

    /// <summary>Starts as if both miners had come and were paid.</summary>
    public void Launch()
    {
        if (stage is Stage.Running or Stage.Pickup || engPx == null) return;
        if (stage == Stage.Done) Reset();
        foreach (var b in bays)
        {
            if (b.Stage == BayStage.OnPedestal) continue;
            LetGo(b);
            (b.Px, b.H) = StandIn();
            (b.Stage, b.At, b.Order.Open, b.Pay.Open) = (BayStage.OnPedestal, Pedestal(b.I), false, false);
        }
    }

    static void LetGo(Bay b)
    {
        if (b.Who.Lives())
        {
            b.Who.Grabbed = b.Who.Sheltered = false;
            foreach (var layer in b.Hidden) layer.Alive()?.Enabled = true;
        }
        (b.Who, b.Hidden) = (null, []);
    }
}
