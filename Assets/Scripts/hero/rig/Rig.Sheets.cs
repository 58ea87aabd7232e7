namespace Tarnwel;

// The sheets from which a machine is drawn. Whatever they leave out, the machine simply doesn't do.
public sealed partial class Rig
{
    /// <summary>shownHeadSheet: the variant of headSheet that is drawn; the body decides which.</summary>
    string headSheet, bodySheet, shownHeadSheet;

    /// <summary>Time at which the machine got its head. A head that is replaced at that very time was never seen.</summary>
    float dressedAt;

    Sprite[] chassisFrames = [], bodyFrames = [];
    Sprite[] chassisTurn, chassisIdle, chassisFold, chassisStand, chassisWork;
    Sprite[] bodyTurn, bodyStow, bodySlosh, bodyIdle, bodySpin, bodyWork, bodyLoop, bodyLoopWalk;
    Sprite[] flameFrames, flameWork;
    Sprite[] headIdle, headLook;

    /// <summary>The drawing of the head at rest.</summary>
    Sprite headStill;

    /// <summary>The head's drawing for this frame; null to hide the head.</summary>
    Sprite headFrame;

    /// <summary>The chassis' drawing for this frame.</summary>
    Sprite chassisFrame;

    // What only the new drawings need; see RobotLook.

    /// <summary>Whether the wheels stay as they have rolled when the machine stops.</summary>
    bool freezeRoll;

    /// <summary>Whether the drawings of a tool at work hold the head as well.</summary>
    bool workHead;

    /// <summary>Pixels by which the hips sway and bob in each frame of the walk; null for drawings without them.</summary>
    Vector2[] hips;

    /// <summary>Number of rows at the start of the body's idle sheet that open it, and shut it when played backward.</summary>
    int idleBack;

    /// <summary>Whether the machine hovers above the ground.</summary>
    public bool Levitates { get; private set; }
    public Sprite ChassisSprite => chassisFrame;

    void Set(string headName, string bodyName, string chassisName, Vector2 bodyAt, Vector2 headAt)
    {
        bool sameHead = headName == headSheet;
        (headSheet, bodySheet) = (headName, bodyName);
        (bodyMount, headMount) = (bodyAt, headAt);
        LoadChassis(RobotLook.Sheet(chassisName));
        LoadBody(RobotLook.Sheet(bodyName));
        ForgetTurn();
        // Fire shines by itself.
        if (flameFrames != null) flame ??= owner.AddSprite("flame", World.UnlitMaterial, body.Order);
        LoadHead(sameHead);
        chassis.Sprite = chassisFrame = First(chassisFrames);
        body.Sprite = First(bodyFrames);
        Levitates = chassisName == "chassis_jet" || chassisName?.EndsWith("_hover", StringComparison.Ordinal) == true;
        SetupHaze();
    }

    void LoadChassis(string sheet)
    {
        chassisFrames = Tex.Frames(sheet);
        chassisTurn = Tex.Maybe(sheet + "_turn");
        chassisIdle = Tex.Maybe(sheet + "_idle");
        chassisFold = Tex.Maybe(sheet + "_fold");
        chassisStand = Tex.Maybe(sheet + "_stand");
        chassisWork = Tex.Maybe(sheet + "_work");
        flameFrames = Tex.Maybe(sheet + "_flame");
        flameWork = Tex.Maybe(sheet + "_flame_work");
        parks = CanPark;
        freezeRoll = parks || RobotLook.FreezesOnStop(sheet);
        hips = RobotLook.Hips(sheet);
    }

    void LoadBody(string sheet)
    {
        bodyFrames = Tex.Frames(sheet);
        bodyTurn = Tex.Maybe(sheet + "_turn");
        bodyStow = Tex.Maybe(sheet + "_stow");
        bodySlosh = Tex.Maybe(sheet + "_slosh");
        bodyIdle = Tex.Tape(sheet + "_idle");
        bodySpin = Tex.Maybe(sheet + "_spin");
        bodyWork = Tex.Maybe(sheet + "_work");
        bodyLoop = Tex.Maybe(sheet + "_loop");
        bodyLoopWalk = Tex.Maybe(sheet + "_loop_walk");
        idleBack = bodyIdle == null ? 0 : Math.Min(RobotLook.IdleBack(sheet + "_idle"), IdleRows);
        workHead = RobotLook.WorkHasHead(sheet + "_work");
    }

    void LoadHead(bool sameHead)
    {
        string sheet = RobotLook.Sheet(VisorSheet(headSheet, bodySheet));
        if (!sameHead) EndVisorFade();
        else if (!InstantVisor && sheet != shownHeadSheet && headStill.Lives() && Clock > dressedAt) BeginVisorFade();
        (shownHeadSheet, dressedAt) = (sheet, Clock);
        headIdle = Tex.Maybe(sheet + "_idle");
        headLook = Tex.Maybe(sheet + "_look") is { Length: > 1 } look ? look : null;
        head.Sprite = headFrame = headStill = First(Tex.Frames(sheet));
    }

    static Sprite First(Sprite[] frames) => frames.Length > 0 ? frames[0] : null;

    /// <summary>Returns the frame that is nearest to this share of a sheet.</summary>
    static Sprite FrameAt(Sprite[] frames, float share) =>
        frames[Math.Clamp(Maths.RoundInt(share * (frames.Length - 1)), 0, frames.Length - 1)];
}
