namespace Tarnwel;

// The building with its lid of two leaves, and the telescopic lift under the table.
public partial class Hive
{
    /// <summary>Height in pixels of the table, and of the plate on it while the lift is down.</summary>
    internal const float TABLE_Y = 20;

    /// <summary>Seconds in which the lid opens, and in which the lift rises.</summary>
    const float LID_TIME = 2.4f, LIFT_TIME = 4.5f;

    /// <summary>Pixels that the lift rises, and the number of steps in which it does.</summary>
    const float LIFT_TRAVEL = 23, LIFT_STAGES = 3;

    /// <summary>Share of a step's time in which the lift moves; then it rests.</summary>
    const float STAGE_MOVE = 0.72f;

    /// <summary>Thickness of the lift's plate, and height of a rod's foot while the lift is down.</summary>
    const float PLATE_H = 4, ROD_Y = 6;

    readonly Travel lid = new(LID_TIME), lift = new(LIFT_TIME);
    SpriteRenderer rodA, rodB, rodC, table, plate, front, lidL, lidR;
    Sprite[] lidFrames, lidFramesR;
    LightCore.Lamps hiveLamps;

    /// <summary>Movement of the plate, which rests after each step and so starts three times on its way.</summary>
    Motion plateMotion;

    /// <summary>Height of the upper side of the lift's plate, on which the nose stands.</summary>
    float PlateY => TABLE_Y + StageExt(0) + StageExt(1) + StageExt(2);

    /// <summary>Pixels that the lift has risen in its step i, from 0. The hive's Stage is something else.</summary>
    float StageExt(int i) => Ease.Smooth((lift.At * LIFT_STAGES - i) / STAGE_MOVE) * LIFT_TRAVEL / LIFT_STAGES;

    protected override (int W, int H) SolidSize => (340, 192);

    /// <summary>Puts the lid's frame, the legs' frame and the plate's height together, with two digits for each.</summary>
    protected override int SolidShape => lid.Frame(lidFrames.Length) * 10000 + pad.LegFrame * 100 + Maths.RoundInt(PlateY);

    protected override SpriteRenderer[] SolidLayers() =>
        [front, bays[0].GateR, bays[1].GateR, lidL, lidR, pad.LegL, pad.LegR, table, plate];

    void MakeBuilding()
    {
        Layer("back", Tex.One("hive_back"), 0, 0, O_BACK);
        rodA = Layer("rod_a", Tex.One("hive_lift_a"), 0, 0, O_ROD_A);
        rodB = Layer("rod_b", Tex.One("hive_lift_b"), 0, 0, O_ROD_B);
        rodC = Layer("rod_c", Tex.One("hive_lift_c"), 0, 0, O_ROD_C);
        table = Layer("table", Tex.One("hive_table"), 0, FLOOR, O_TABLE);
        plate = Layer("plate", Tex.One("hive_lift_plate"), 0, 0, O_TABLE);
        front = Layer("front", Tex.One("hive_front"), 0, 0, O_FRONT);
        hiveLamps = LightCore.Attach(front, offset: 1, "hive_front");
        (lidFrames, lidFramesR) = (Tex.Frames("hive_lid_l"), Tex.Frames("hive_lid_r"));
        lidL = Layer("lid_l", sprite: null, -LID_X, LID_Y, O_LID);
        lidR = Layer("lid_r", sprite: null, LID_X, LID_Y, O_LID);
        front.Material = lidL.Material = lidR.Material = Pallor.Winter;
    }

    void MoveLidAndLift(float dt)
    {
        float was = PlateY;
        lid.Step(dt);
        lift.Step(dt);
        plateMotion.Note(PlateY != was, dt);
        if (lid.Motion.Began) Sfx.At(lid.Want > 0 ? "hive_lid_open" : "hive_lid_close", X);
        PlayLift(plateMotion, LIFT_TIME / LIFT_STAGES * STAGE_MOVE, "hive_lift_move", "hive_lift_stop");
    }

    void Draw()
    {
        (lidL.Sprite, lidR.Sprite) = (lid.Of(lidFrames), lid.Of(lidFramesR));
        float top = Maths.Round(PlateY), first = Maths.Round(StageExt(0));
        Place(plate, 0, top - PLATE_H);
        Place(rodA, 0, ROD_Y + first);
        Place(rodB, 0, ROD_Y + first + StageExt(1));
        Place(rodC, 0, ROD_Y + top - TABLE_Y);
        if (part.AtHome)
        {
            Place(part.Layer, 0, stage >= Stage.Opening ? top : TABLE_Y);
            part.Layer.Enabled = part.Valid && noseRows > 0;
        }
        // The ribs on which the nose is printed.
        frame.Layer.Enabled = frame.Valid && frameRows > 0 && stage is Stage.Atoms or Stage.Print;
        RefreshSolid(now: false);
    }
}
