namespace Tarnwel;

/// <summary>A camp around a portal, where a cave has fallen. A fee wakes the portal for one crossing.</summary>
public sealed partial class Outpost : Entity
{
    public enum State { Sleep, Waking, Open }

    /// <summary>Pixels from the portal's middle to the receiver, and within which a hero can enter.</summary>
    public const float RECEIVER_DX = -84, ENTER_HALF = 40;

    /// <summary>Pixels to either side over which the camp's sound is spread.</summary>
    const float HEARD_HALF = 100;

    [Party] public static readonly List<Outpost> All = [];

    /// <summary>How far the portal's field has shrunk into the clot that carries a traveller, 0 to 1. His trip sets it.</summary>
    public float Collapse;

    /// <summary>Whether a trip is using the portal.</summary>
    public bool Busy;

    /// <summary>Time in sols at which the cave fell, while the site waits for its beacon; else −1.</summary>
    public float PendingSol = -1;

    /// <summary>Side of the base on which the outpost stands: −1 left, 1 right. The picture isn't mirrored.</summary>
    public int Side { get; private set; } = 1;
    public State Now { get; private set; }

    /// <summary>Whether the outpost is finished. False while it is only a site.</summary>
    public bool Built { get; private set; } = true;
    public OutpostReceiver Receiver { get; private set; }

    static GameConfig.OutpostCfg Cfg => GameConfig.I.outpost;

    public void Init(float x, int side, bool built)
    {
        (Built, X, Side) = (built, x, side < 0 ? -1 : 1);
        BackgroundSounds.Add(this, "outpost", "bg_outpost", () => (X - HEARD_HALF, X + HEARD_HALF));
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        MakeLayers();
        MakePortal();
        Receiver = new SceneObject("OutpostReceiver", Object.Parent).Add<OutpostReceiver>();
        Receiver.Init(this, x + RECEIVER_DX);
        Receiver.Shown = built;
        if (built) Floods();
        All.Add(this);
    }

    /// <summary>Whether a finished outpost stands on the fallen cave at x.</summary>
    public static bool BuiltAt(float x)
    {
        foreach (var outpost in All)
            if (outpost.Lives() && outpost.Built && Math.Abs(outpost.X - x) < 1) return true;
        return false;
    }

    /// <summary>Shows the finished outpost: the drones have left, or none came, as the depot lacks a part or is gone.</summary>
    public void Finish()
    {
        Built = true;
        Floods();
        foreach (var layer in layers) layer.Enabled = true;
        ShowPortal();
        Receiver.Shown = true;
        Tell("построен", "построен");
    }

    public OutpostSave Capture() => new()
    {
        x = X, side = Side, state = (int)Now, wallet = Receiver.Lives() ? Receiver.Energy : 0,
        pendingSol = Built || PendingSol < 0 ? -1 : PendingSol,
    };

    /// <summary>Restores a saved portal. One that was saved while it woke starts waking again.</summary>
    public void Restore(OutpostSave s)
    {
        Receiver.Energy = Math.Max(s.wallet, 0);
        if (s.state == (int)State.Open) (Now, wakeT, arcPopped) = (State.Open, T_OPEN, true);
        else if (s.state == (int)State.Waking) Wake();
        else Receiver.Settle();
    }

    /// <summary>Returns a line for the log about this outpost.</summary>
    public string Line(string text) => $"Аванпост {Maths.RoundInt(X)}: {text}";

    protected override void OnFrame()
    {
        if (Now == State.Waking) StepWaking(Time.Delta);
        campFrame += Time.Delta * BACK_FPS;
        if (!Built) return;
        if (LetsIn && World.I.Lives()) LetIn();
        StepDoze(Time.Delta);
        Draw(Now switch { State.Sleep => 0, State.Waking => wakeT, _ => Math.Max(wakeT, T_OPEN) }, WorldTime.Now);
    }

    protected override void OnGone() => All.Remove(this);

    /// <summary>Whether the portal takes in whoever asks in front of it.</summary>
    bool LetsIn => Built && Now == State.Open && !Busy && Collapse <= 0;

    /// <summary>Whether a walker with its pilot stands in front of the portal.</summary>
    bool HasInFront(Protagonist hero) => hero.Steered && Math.Abs(hero.X - X) <= ENTER_HALF;

    /// <summary>Returns the x of the open portal through which a walker's player can leave now; null for none.</summary>
    public static float? DoorInReach(Protagonist walker)
    {
        foreach (var portal in All)
            if (portal.LetsIn && walker.Lives() && portal.HasInFront(walker)) return portal.X;
        return null;
    }

    void LetIn()
    {
        foreach (var hero in World.I.Walkers())
        {
            if (Halt.SeatInputBlocked(hero.SeatNo) || !HasInFront(hero) || !hero.AsksIn) continue;
            // If an empty titan stands in front of the portal, the key for up lets him climb into that instead.
            if (hero.Ctl.Pressed(GameInput.Command.Up) && TitanField.TakesIn(hero, insteadOf: X)) continue;
            hero.Ctl.EatEnter();
            OutpostTrip.Begin(this, hero);
            return;
        }
    }

    void Tell(string text, string trace)
    {
        Log.Info(Line(text));
        GameTrace.Ev("аванпост", $"{trace} {Maths.RoundInt(X)}");
    }
}
