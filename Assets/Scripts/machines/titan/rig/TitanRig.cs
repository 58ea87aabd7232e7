namespace Tarnwel;

/// <summary>
/// The titan's body, its legs and its weapons. Its object stands on the titan's axis, on the ground. The rig never moves it:
/// <see cref="Drive"/> returns how far it wants to go, and the owner moves it.
/// </summary>
public sealed partial class TitanRig : Component
{
    /// <summary>The body's layers, from the back: far arm, far leg, torso with head, near leg and near arm.</summary>
    static readonly string[] LAYERS = ["far", "farleg", "torso", "nearleg", "near"];

    /// <summary>Numbers of the body's layers.</summary>
    const int FAR_LEG = 1, TORSO = 2, NEAR_LEG = 3;

    /// <summary>
    /// Sorting orders of the layers, counted from the titan's own. The gun lies between the near leg and the near arm.
    /// </summary>
    static readonly int[] ORDERS = [0, 1, 2, 3, 5];
    const int GUN_ORDER = 4, FIST_ORDER = 6;

    /// <summary>Pixels from the axis forward to the middle of the stance.</summary>
    const float STANCE_X = 3.5f;

    /// <summary>1 is right, -1 is left.</summary>
    public int Facing = 1;

    /// <summary>Factor on the speed of the titan's movements; its weapons keep their pace.</summary>
    public float Hurry = 1;

    /// <summary>True while the owner wants the titan to stomp.</summary>
    public bool StompWanted;

    /// <summary>True once a stomp has landed; the owner clears it.</summary>
    public bool Stomped;

    /// <summary>True while the lamps are on.</summary>
    public bool LightsOn;

    /// <summary>True while the lamps are out for a moment, on a damaged titan or one that is about to explode.</summary>
    public bool Flickered;

    /// <summary>The pictures of the body's layers, one for each of LAYERS.</summary>
    readonly SpriteRenderer[] frames = new SpriteRenderer[LAYERS.Length];
    SpriteRenderer gun, fist, mortar;
    TitanFx fx;
    bool folded;

    /// <summary>False while other pictures stand in for the titan, as when its pilot climbs in.</summary>
    public bool Shown { get; set; } = true;

    /// <summary>True while the titan is folded up for its shaft, and while it folds or unfolds.</summary>
    public bool Folded => folded;

    /// <summary>Whether the titan's shots hurt.</summary>
    public bool Armed
    {
        set => fx.Armed = value;
    }

    /// <summary>
    /// The far leg's picture. It stands for the whole body: of the layers that touch the ground it is the one farthest back.
    /// </summary>
    public SpriteRenderer Body => frames[FAR_LEG];
    public int TorsoOrder => frames[TORSO].Order;
    public SpriteRenderer LayerRenderer(int i) => i >= 0 && i < frames.Length ? frames[i] : null;

    /// <summary>Returns the world x of the middle of the stance, for a titan with its axis here.</summary>
    public float Center(float axisX) => axisX + Facing * STANCE_X;

    public void Init(int order)
    {
        for (int i = 0; i < LAYERS.Length; i++) frames[i] = Object.AddSprite(LAYERS[i], World.LitMaterial, order + ORDERS[i]);
        mortar = Object.AddSprite("mortar", World.LitMaterial, order + ORDERS[TORSO]);
        gun = Object.AddSprite("gun", World.LitMaterial, order + GUN_ORDER, Tex.One("titan_gun"));
        fist = Object.AddSprite("fist", World.LitMaterial, order + FIST_ORDER, Tex.One("titan_fist"));
        fx = new SceneObject("TitanFx", Object.Parent).Add<TitanFx>();
        LoadPoses();
        ShowIdle();
        MakeLights();
    }

    /// <summary>Moves body and weapons for a frame; returns how many pixels the titan wants to move.</summary>
    /// <param name="axis">Steering, −1 to 1.</param>
    public float Drive(float axis, float dt)
    {
        if (cannonT >= 0) cannonT += dt;
        ChargeStep(dt);
        float move = Move(axis, Hurry * dt) + turnShift;
        turnShift = 0;
        SalvoStep(dt);
        fx.Tick(dt);
        return move;
    }

    /// <summary>Makes the titan stand still at once. A salvo is broken off, a charge of the cannon goes on.</summary>
    public void Park()
    {
        (salvoT, mortarAngle) = (-1, 0);
        Enter(Motion.Idle);
        ShowIdle();
    }

    public void SetVisible(bool on)
    {
        Shown = mortar.Enabled = on;
        foreach (var layer in frames) layer.Enabled = on;
        gun.Enabled = fist.Enabled = on && !folded;
    }

    protected override void OnLate() => Lights();

    protected override void OnGone()
    {
        if (fx.Lives()) fx.Object.Discard();
    }
}
