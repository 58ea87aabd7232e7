namespace Tarnwel;

// What stands there, and the main shaft, which raises its titan as the stand opens.
public sealed partial class TitanStand
{
    /// <summary>
    /// X of the empty shafts on the left (RED_AT) and on the right (GREEN_AT), and of the institute's code pad between them
    /// (BOX_AT). The shafts' pads show wrong codes in red until somebody has been at the institute's.
    /// </summary>
    const float RED_AT = 480, BOX_AT = 1360, GREEN_AT = 1700;

    /// <summary>Pixels from the middle to the first part of the wreck, which lies to the left, and between two parts.</summary>
    const float WRECK_FROM = 250, WRECK_GAP = 18;

    /// <summary>Sorting orders of the institute, of shafts and of code pads.</summary>
    const int INST_ORDER = 4798, HATCH_ORDER = 4799, PAD_ORDER = 4803;

    /// <summary>Seconds after the stand has opened at which the main shaft sets off.</summary>
    const float HATCH_DELAY = 0.8f;

    /// <summary>The main shaft; null in tests that need the titan at once.</summary>
    TitanHatch hatch;
    Gate[] gates;
    RepairShaft repair;

    /// <summary>Seconds since the stand has opened; in the main shaft's own test, since the titan last came up.</summary>
    float hatchT;

    /// <summary>Whether the main shaft has set off.</summary>
    bool hatchStarted;

    /// <summary>True while the main shaft's titan is below or on its way.</summary>
    public bool HatchBusy => hatch is { Busy: true };

    void Build()
    {
        // The walker's doll is drawn behind the titan, but the world's own walker in front of it.
        int order = realHero ? TitanField.ORDER : Protagonist.ORDER_WORLD;
        lead = AddTitan("titan", 0, order);
        if (realHero) AddTitan("titan_2", SECOND_AT, order);
        if (SelfTest) lead.Swap.SitInTitan();
        (boost, demoT, swapT, swapStep) = (new(), 0, 0, SwapStep.Approach);
        (hatch, hatchT, hatchStarted, hatchRuns) = (null, 0, false, 0);
        if (!SelfTest && !SwapTest)
        {
            hatch = AddHatch("TitanHatch", -TitanHatch.AXIS, lead.Rig);
            LineUpWreck();
        }
        TitanKey.Begin(saved: null, found: false);
        AddGates();
        repair = new(w, root, AddHatch);
    }

    TitanHatch AddHatch(string name, float x, TitanRig titan)
    {
        var made = new SceneObject(name, root) { Position = new(x, 0) }.Add<TitanHatch>();
        made.Init(titan, HATCH_ORDER);
        return made;
    }

    void LineUpWreck()
    {
        float right = -WRECK_FROM;
        foreach (string sheet in TitanWreckPart.SHEETS)
        {
            float half = World.WreckHalf(sheet);
            TitanWreckPart.Spawn(w, sheet, right - half);
            right -= 2 * half + WRECK_GAP;
        }
    }

    void AddGates()
    {
        const float INST_X = BOX_AT - TitanInstitute.PAD_X + TitanInstitute.HALF_W;
        root.AddSprite("TitanInstitute", World.LitMaterial, INST_ORDER, Tex.One("titan_institute"), new(INST_X, 0));
        gates =
        [
            Shaft(RED_AT),
            new(new(BOX_AT - TitanInstitute.PAD_W / 2, TitanInstitute.PAD_Y, PAD_ORDER, CodePad.Kind.Institute), BOX_AT, null),
            Shaft(GREEN_AT),
        ];

        Gate Shaft(float x) =>
            new(new(x + TitanShaft.PAD_DX, TitanHatch.Top, PAD_ORDER, CodePad.Kind.Shaft), x,
                AddHatch("EmptyHatch", x, titan: null));
    }

    /// <summary>
    /// A code pad that unfolds when somebody comes near, and folds away after the right code. Then its shaft opens, if any.
    /// </summary>
    sealed class Gate(CodePad pad, float x, TitanHatch hatch)
    {
        bool near, opened;

        public void Tick(float dt, float visitorX)
        {
            bool was = near;
            near = Math.Abs(visitorX - x) < TitanShaft.NEAR;
            if (near && !was) pad.Approach();
            hatch?.Tick(dt);
            pad.Tick(dt);
            if (opened || hatch == null || !pad.Folded) return;
            opened = true;
            hatch.Play();
        }
    }

    void RunGates(float dt)
    {
        float visitorX = lead.Swap.InTitan ? lead.BodyX : lead.Swap.HeroX;
        foreach (var gate in gates) gate.Tick(dt, visitorX);
        repair.Tick(dt, visitorX);
    }

    /// <summary>Runs the main shaft for a frame; returns whether its titan is below or on its way.</summary>
    bool RunHatch(float dt)
    {
        if (hatch == null) return false;
        hatchT += dt;
        if (!hatchStarted && hatchT >= HATCH_DELAY) RaiseTitan();
        var was = hatch.State;
        hatch.Tick(dt);
        if (HatchTest) WatchHatch(arrived: was != hatch.State && !hatch.Busy);
        return hatch.Busy;
    }

    void RaiseTitan()
    {
        hatchStarted = true;
        hatch.Play();
    }

    /// <summary>Takes the titan down the main shaft and brings it up again.</summary>
    public void PlayHatch()
    {
        if (hatch == null || lead.Swap.Playing || hatch.Busy && hatchStarted) return;
        if (Blasting(titans[0])) RestoreAfterBlast(force: true);
        if (!Blasting(titans[0])) RaiseTitan();
    }
}
