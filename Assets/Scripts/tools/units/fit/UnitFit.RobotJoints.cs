namespace Tarnwel;

public static partial class UnitFit
{
    /// <summary>The joints of one head, chassis and body.</summary>
    /// <param name="look">Begins the keys: empty for the old drawings.</param>
    readonly struct RobotJoints(RobotParts.Head head, RobotParts.Part chassis, RobotParts.Part body, string look)
    {
        /// <summary>A part's seat on the one below it, as the code writes it: {0} is x, {1} the height.</summary>
        const string SEAT = "mount: {1}, вбок {0}";

        readonly Robot.Role job = RobotParts.JobOf(head, body);
        readonly string where =
            $"RobotParts · {head.Title}: «{body.Title}» на «{chassis.Title}»{(look == "" ? "" : " (новый вид)")}";

        /// <summary>Adds the joints of the old drawings, which have no frames for turning around.</summary>
        public void AddOldLook()
        {
            Seats(new(chassis.Side, chassis.Mount), new(body.Side, body.Mount));
            if (chassis.Stride > 0) Steps(chassis.Stride * 0.5f);
            else if (Hovers(chassis)) Floats();
            if (Hovers(chassis)) Jets(chassis.Sheet, turns: false);
            Face(head.Lamp, head.Visor);
            if (job == Robot.Role.Miner) Tool();
        }

        /// <summary>
        /// Adds the joints of the new look. Parts without a new sheet begin with the old drawings' values.
        /// </summary>
        public void AddNewLook()
        {
            string drawn = RobotLook.NewSheet(chassis.Sheet);
            float stride = RobotLook.StrideNew(chassis.Sheet, chassis.Stride);
            Seats(new(chassis.Side, RobotLook.MountNew(chassis.Sheet, chassis.Mount) - RobotLook.HangNew(body.Sheet)),
                new(body.Side, RobotLook.MountNew(body.Sheet, body.Mount)));
            if (stride > 0 && !RobotLook.HasHips(drawn)) Steps(RobotLook.BobNew(chassis.Sheet, stride));
            else if (Hovers(chassis)) Floats();
            if (Hovers(chassis)) Jets(drawn, turns: true);
            if (HasFlameNew(chassis.Sheet)) Flat("flamealpha", "пламя: непрозрачность", "пламя {1} %", FLAME_PERCENT);
            Face(RobotLook.LampNew(head, body.Sheet), RobotLook.VisorNew(head, body.Sheet));
            Turns();
            if (!Robot.HasToolPoint(job)) return;
            if (job is (Robot.Role.Builder or Robot.Role.Waterer) && !RobotLook.HasNew(body.Sheet)) return;
            Tool();
            for (int k = 1; k < WorkFramesNew(body.Sheet); k++)
                Point("spark" + k, $"точка инструмента, кадр {k + 1}", $"spark{k}: new Vector2({{0}}f, {{1}}f)", default);
        }

        void Seats(Vector2 bodyAt, Vector2 headAt)
        {
            Point("body", "корпус", SEAT, bodyAt);
            Point("head", "голова", SEAT, headAt);
            Flat("lift", "над грунтом", "просадка {1}", chassis.Lift);
        }

        /// <summary>The bob: pixels walked from one to the next (Steps), or by which a hovering body rises (Floats).</summary>
        void Steps(float every) => Flat("bob", "подброс: интервал", "подброс раз в {1} пикс", Maths.Round(every));
        void Floats() => Flat("bob", "подброс: высота", "отрыв корпуса {1:0.0} пикс", BOB_HEIGHT, HOVER_GRAIN);

        void Jets(string drawn, bool turns)
        {
            Flat("dust", "пыль подушки", "пыль от оси {1} пикс", DustDefault(drawn));
            if (turns) Flat("dustx", "сдвиг оси подушки", "ось подушки {1} пикс", 0);
            Flat("haze", "марево: высота", "марево {1} пикс", HAZE_HEIGHT);
            Flat("hazew", "марево: ширина", "марево вширь {1} пикс", HazeHalfDefault(drawn));
        }

        void Face(Vector2 lamp, Vector2 visor)
        {
            if (head.HasLamp) Point("lamp", "лампа", "lamp: new Vector2({0}f, {1}f)", lamp);
            if (Robot.UsesVisor(job)) Point("visor", "визор", "visor: new Vector2({0}f, {1}f)", visor);
        }

        void Turns()
        {
            for (int k = 1; k <= TurnFramesNew(chassis.Sheet); k++) Sideways("chassisturn" + k, $"кадр разворота ходовой {k}");
            for (int k = 1; k <= TurnFramesNew(body.Sheet); k++) Sideways("bodyturn" + k, $"разворот корпуса, кадр {k}");
            for (int k = 1; k < LookPosesNew(head.Sheet, body.Sheet); k++) Sideways("look" + k, $"голова, поза {k}");
        }

        void Sideways(string slot, string what) => Flat(slot, what, slot + ": вбок {1}", 0);

        void Tool() => Point("spark", "точка инструмента", "spark: new Vector2({0}f, {1}f)", Robot.ToolPointDefault(job));

        /// <summary>Adds a joint that is one number.</summary>
        void Flat(string slot, string what, string form, float code, float grain = 1) =>
            Mount(slot, what, form, flat: true, new(0, code), grain);

        /// <summary>Adds a joint that is a point.</summary>
        void Point(string slot, string what, string form, Vector2 code) => Mount(slot, what, form, flat: false, code, grain: 1);

        /// <summary>Adds a joint.</summary>
        /// <param name="form">Format in which the value is shown: {0} is x, {1} is y.</param>
        /// <param name="flat">True if only y can be changed.</param>
        /// <param name="code">The value in the program's source.</param>
        /// <param name="grain">Step of the value.</param>
        void Mount(string slot, string what, string form, bool flat, Vector2 code, float grain)
        {
            // The look can change while the program runs.
            foreach (bool isNew in (bool[])[false, true])
            {
                string key = look + Key(head.Sheet, slot, chassis.Sheet, body.Sheet, isNew);
                Add(key, $"{where}, {what}", form, flat, code, value => pairs[key] = value, grain);
            }
        }
    }
}
