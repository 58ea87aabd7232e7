namespace Tarnwel;

// The shell with its two-leaved lid, and the telescopic lift under the table.
public partial class Hive
{
    /// <summary>Pixels from the middle to the hinge of each leaf of the lid, and the hinge's height.</summary>
    const float LID_X = 48, LID_Y = 68;

    /// <summary>Heights in pixels of the floor, and of the table on the lift.</summary>
    const float FLOOR = 14, TABLE_Y = 20;

    /// <summary>Seconds in which the lid opens, and in which the lift rises.</summary>
    const float LID_TIME = 2.4f, LIFT_TIME = 4.5f;

    /// <summary>
    /// The lift rises by LIFT_TRAVEL pixels in LIFT_STAGES stages. STAGE_MOVE: share of a stage's time in which it moves.
    /// </summary>
    const float LIFT_TRAVEL = 23, LIFT_STAGES = 3, STAGE_MOVE = 0.72f;

    /// <summary>Height of the plate, and of a rod's foot while it is drawn in.</summary>
    const float PLATE_H = 4, ROD_Y = 6;

    readonly Travel lid = new(LID_TIME), lift = new(LIFT_TIME);
    SpriteRenderer rodA, rodB, rodC, table, plate, front, lidL, lidR;
    Sprite[] lidFrames, lidFramesR;
    LightCore.Lamps hiveLamps;

    /// <summary>The plate rests between the stages, so it starts and stops three times on its way.</summary>
    Motion plateMotion;

    float PlateY => TABLE_Y + StageExt(0) + StageExt(1) + StageExt(2);
    float StageExt(int i) => Ease.Smooth((lift.At * LIFT_STAGES - i) / STAGE_MOVE) * LIFT_TRAVEL / LIFT_STAGES;

    protected override (int W, int H) SolidSize => (340, 192);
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
        hiveLamps = LightCore.Attach(front, 1, "hive_front");
        (lidFrames, lidFramesR) = (Tex.Frames("hive_lid_l") ?? [], Tex.Frames("hive_lid_r") ?? []);
        lidL = Layer("lid_l", sprite: null, -LID_X, LID_Y, O_LID);
        lidR = Layer("lid_r", sprite: null, LID_X, LID_Y, O_LID);
    }

    void MoveLidAndLift(float dt)
    {
        float was = PlateY;
        lid.Step(dt);
        lift.Step(dt);
        plateMotion.Note(PlateY != was, dt);
        if (lid.Motion.Began) Sfx.At(lid.Want > 0 ? "hive_lid_open" : "hive_lid_close", X);
        FeelLift(plateMotion, LIFT_TIME / LIFT_STAGES * STAGE_MOVE, "hive_lift_move", "hive_lift_stop");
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
        frame.Layer.Enabled = frame.Valid && frameRows > 0 && stage is Stage.Atoms or Stage.Print;
        RefreshSolid(now: false);
    }
}
