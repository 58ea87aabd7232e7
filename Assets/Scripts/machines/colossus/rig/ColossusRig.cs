using static Tarnwel.ColossusData;

namespace Tarnwel;

/// <summary>
/// The colossus itself: its gait, its lift and its riders. It never turns round, and never moves its own object:
/// <see cref="Drive"/> returns how far it wants to go, and the owner moves it.
/// </summary>
public sealed partial class ColossusRig : Component
{
    /// <summary>The colossus that was built last.</summary>
    [Party] public static ColossusRig Active;

    /// <summary>1 is right, -1 is left.</summary>
    public int Facing = 1;

    /// <summary>True while players sit in the machine and drive it.</summary>
    public bool Manned;

    /// <summary>True while players drive another machine. Only the stand that compares the machines' sizes sets it.</summary>
    public bool Elsewhere;

    /// <summary>Set when riders have just sat down; the code that reads it clears it.</summary>
    public bool Seated;

    /// <summary>Height of the body in this frame of the gait, compared with standing, in pixels: 0 or less.</summary>
    int dip;

    public SpriteRenderer Body => body;

    /// <summary>World x of the machine's middle.</summary>
    float AxisX => Object.Position.X;

    /// <param name="order">Sorting order of the far legs. The hull lies in front of the heroes, whatever this is.</param>
    public void Init(int order)
    {
        Active = this;
        Tex.Warm(Tex.COLOSSUS);
        MakeLayers(order);
        LoadLegs();
        MakeRing();
        MakeGun();
        MakeJets(order);
        LightsInit();
        ShowIdle();
        Draw();
    }

    /// <summary>Moves all parts for a frame; returns how many pixels the machine wants to move.</summary>
    /// <param name="axis">Steering, from −1 (left) to 1 (right). It is ignored while somebody boards.</param>
    public float Drive(float axis, float dt)
    {
        RideTick(dt);
        LiftTick(dt);
        if (lift != Lift.Shut || Busy) axis = 0;
        GunTick(dt);
        BoostTick(axis, dt);
        float wanted = Advance(Facing * axis, hurry * dt) * Facing;
        Draw();
        Trample(wanted);
        InviteLift();
        return wanted;
    }

    protected override void OnLate()
    {
        if (!body.Lives()) return;
        airK = Maths.Toward(airK, Manned ? 1 : 0, Time.Delta / AIR_FADE);
        Lights();
    }

    /// <summary>Gauges and flames are drawn in the world, so they wait until the world's tick has moved the machine.</summary>
    protected override void OnFrame()
    {
        if (!body.Lives()) return;
        DrawReserve();
        JetTick(Time.Delta);
    }

    protected override void OnGone()
    {
        if (Active == this) Active = null;
    }

    /// <summary>Returns the world x of a point that lies x pixels ahead of the machine's middle.</summary>
    float Ahead(float x) => AxisX + x * Facing;

    static Sprite[] Sheet(string part) => Tex.Frames($"{Prefix}_{part}");
}
