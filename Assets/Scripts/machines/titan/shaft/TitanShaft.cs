namespace Tarnwel;

/// <summary>
/// The shaft where the titan is put together from its wreck. A code unlocks it, builders drag the six parts in, they are welded
/// behind shut lids, and the titan is lifted for the hero who comes by. A wrecked titan is built here again.
/// </summary>
public sealed partial class TitanShaft : Component
{
    /// <summary>
    /// Collect: the open shaft waits for the parts. Ready: the titan waits below for a hero. Out: it belongs to the world.
    /// </summary>
    public enum Stage { Locked, Collect, Repair, Ready, Rising, Out }

    public const int PARTS = 6;

    /// <summary>Pixels from the shaft's middle at which a part tips in.</summary>
    public const float MOUTH_HALF = 80;

    const int HATCH_ORDER = 3160, PAD_ORDER = 3170;

    /// <summary>Pixels from the shaft's middle to the left edge of the pad on which the code is entered.</summary>
    internal const float PAD_DX = -25;

    /// <summary>Width of the pad in pixels.</summary>
    const float PAD_W = 20;

    /// <summary>Pixels within which a hero wakes the pad or the titan.</summary>
    internal const float NEAR = 150;

    public static TitanShaft I;

    World w;

    /// <summary>The titan's body; may be null while the shaft is locked.</summary>
    TitanRig rig;

    /// <summary>The ground in front of the shaft's mouth.</summary>
    Apron apron;
    CodePad pad;

    /// <summary>The stretch without grass under the lids.</summary>
    (float lo, float hi) hole;

    public float X { get; private set; }
    public Stage State { get; private set; }

    /// <summary>True once the shaft has built a titan.</summary>
    public bool Built { get; private set; }

    /// <summary>Number of parts that have fallen in.</summary>
    public int PartsIn { get; private set; }

    /// <summary>Seconds for which the parts have been welded.</summary>
    public float RepairT { get; private set; }
    public TitanHatch Hatch { get; private set; }

    /// <summary>Whether the code has unlocked the shaft.</summary>
    public bool Open => State > Stage.Locked;

    /// <summary>Whether parts can be tipped in now.</summary>
    public bool Accepts => State == Stage.Collect && !Hatch.Busy && !Hatch.TitanOnTop;

    /// <summary>Whether the pad shows a wrong code.</summary>
    public bool RedCode => State == Stage.Locked && pad.Red;

    /// <summary>World x of the code pad's middle.</summary>
    public float PadX => X + PAD_DX + PAD_W / 2;

    public static float RepairTime => Math.Max(Cfg.repairTime, 1);

    static GameConfig.TitanCfg Cfg => GameConfig.I.titan;

    /// <param name="open">Whether the titan is out, for a party that has saved no stage.</param>
    public static TitanShaft Spawn(World w, float x, bool open)
    {
        var shaft = new SceneObject("TitanShaft", w.Stage).Add<TitanShaft>();
        shaft.Build(w, Maths.Round(x));
        (var saved, Pending) = (Pending ?? new(), null);
        shaft.Resume(Enum.IsDefined((Stage)saved.shaftStage) ? (Stage)saved.shaftStage : open ? Stage.Out : Stage.Locked, saved);
        I = shaft;
        Log.Info($"Шахта Титана: x={Maths.RoundInt(shaft.X)}, {shaft.State}");
        return shaft;
    }

    void Build(World world, float x)
    {
        (w, X) = (world, x);
        float lo = X - TitanHatch.OPEN_HALF, hi = X + TitanHatch.OPEN_HALF;
        BackgroundSounds.Add(this, "titan_shaft", "bg_titan_shaft", () => (lo, hi));
        Hatch = new SceneObject("TitanHatch", Object) { Position = new(X, 0) }.Add<TitanHatch>();
        Hatch.Init(titan: null, HATCH_ORDER);
        pad = new(X + PAD_DX, TitanHatch.Top, PAD_ORDER, CodePad.Kind.Shaft);
        apron = new(MakeApron, "apron_titan_shaft", X);
        hole = Meadow.Hole(lo, hi);
    }

    /// <summary>
    /// Makes the titan's body, if there is none. Its sheets are large, so a locked shaft does without it.
    /// </summary>
    void EnsureTitanBody()
    {
        if (rig.Lives()) return;
        rig = new SceneObject("titan", Object).Add<TitanRig>();
        rig.Init(TitanField.ORDER);
        rig.Armed = true;
        Hatch.Carry(rig);
    }

    /// <summary>Replaces the world's shaft with an open one, which needs no code: for trying out how parts are dragged in.</summary>
    public static void SpawnEmpty(World w, float x)
    {
        I.Alive()?.Object.Discard();
        var shaft = Spawn(w, x, open: false);
        shaft.Unlock();
        World.TitanShaftX = shaft.X;
        Log.Info("Шахта Титана, пробная: раскрыта для обломков");
    }

    /// <summary>Brings the titan out at once, with the hero in it, and removes the parts of it that still lay about.</summary>
    public void ForceOut(float x, int face = 1)
    {
        pad.Unslow();
        TitanWreckPart.ClearAll();
        (PartsIn, Built, TitanKey.Found) = (PARTS, true, true);
        if (State != Stage.Out) StandOnDeck();
        TitanField.I.Resume(x, face, pilot: true, hp: float.NaN);
        Log.Info($"Ключ --intitan: герой в Титане в x={Maths.RoundInt(x)}");
    }

    void StandOnDeck()
    {
        EnsureTitanBody();
        Hatch.Raise();
        HandOver();
    }

    /// <summary>Hands the repaired titan over to the world.</summary>
    void HandOver()
    {
        TitanField.Adopt(w, rig);
        State = Stage.Out;
    }

    /// <summary>Whether this body belongs to the shaft.</summary>
    public bool Owns(TitanRig body) => body != null && body == rig;

    /// <summary>Called when the shaft's titan is wrecked: takes the body back and waits for the parts again.</summary>
    public void Wrecked()
    {
        (PartsIn, RepairT, State, slowDone) = (0, 0, Stage.Collect, false);
        (rig.Facing, rig.Hurry, rig.Flickered) = (1, 1, false);
        rig.SetVisible(true);
        foreach (var fire in rig.Object.GetAll<TitanFire>(inactiveToo: true)) fire.Object.Discard();
        Sfx.Cut(rig, "titan_dmg_fire");
        Hatch.HoldTitan = true;
        Hatch.Opened();
        Log.Info("Шахта Титана: Титан разбит — снова ждёт обломки");
    }

    /// <summary>Places the ground in front of the mouth as a camera at the world's x "cx" sees it.</summary>
    public void PlaceApron(float cx) => apron.Place(cx);

    SpriteRenderer MakeApron(Sprite sprite, int order, Material material) => Object.AddSprite("apron", material, order, sprite);

    protected override void OnGone()
    {
        Meadow.Unhole(hole);
        if (slowing) SlowMotion.Release(SLOW);
        if (I == this) I = null;
    }
}
