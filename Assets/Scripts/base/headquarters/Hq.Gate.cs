namespace Tarnwel;

// The gate on the ground: walkers come home through it and go out.
public sealed partial class Hq
{
    const float GATE_SPEED = 1.6f;

    /// <summary>Something passes through the gate, which stays open for it.</summary>
    public bool Receiving;

    /// <summary>How far the gate is open, 0 to 1.</summary>
    public float gate;

    readonly MotionSound gateSound = new();

    /// <summary>The frame that last asked for an open gate.</summary>
    int hangarAsked = -10;

    /// <summary>Asked for in every frame.</summary>
    public void HangarWant() => hangarAsked = Time.Frame;
    public bool HangarOpen => Time.Frame - hangarAsked < 2;
    public float HangarGate => gate;

    protected override void OnFrame()
    {
        MoveGate();
        CoolTick();
    }

    void MoveGate()
    {
        gate = Maths.Toward(gate, Receiving || HangarOpen ? 1 : 0, GATE_SPEED * RealClock.Dt);
        gateSound.Watch(gate, X, "hq_gate_open", "hq_gate_close");
    }
}
