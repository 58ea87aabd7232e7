namespace Tarnwel;

/// <summary>
/// The creatures that are put together from a head, a body and a chassis. Num is a kind's number in the <see cref="Bestiary"/>.
/// </summary>
public static class AlienParts
{
    public static readonly Kind Boogie = new Kind(
        "Бабайка", "head_boogie", headHp: 0.4f, bodyMount: new(1, 0), headMount: new(5, 2),
        [
            new Part("Горбатое", "body_boogie_hunch", 1),
            new Part("Пузатое", "body_boogie_sack", 2.3f),
            new Part("Шипастое", "body_boogie_spike", 0.4f),
        ],
        [
            new Part("Лапы", "chassis_boogie_legs", 0.5f, e => e.speedBoogieLegs, stride: 20),
            new Part("Подошва", "chassis_boogie_crawl", 0.9f, e => e.speedBoogieCrawl),
            new Part("Прыжковые", "chassis_boogie_hop", 0.5f, e => e.speedBoogieHop),
            new Part("Щупальца", "chassis_boogie_tentacles", 0.7f, e => e.speedBoogieTentacles),
        ], fps: 8) { Throat = new(7, 17) }
        .Born<Boogie>().Num(2).Night(e => e.boogieFrom, e => e.boogieWeight, e => e.boogieMax).Homes(e => e.boogieHomes);

    public static readonly Kind Gorilla = new Kind(
        "Горилла", "head_gorilla", headHp: 4, bodyMount: new(0, 0), headMount: new(2, 4),
        [
            new Part("Руки-кувалды", "body_gorilla_arms", 7.6f),
            new Part("Панцирное", "body_gorilla_shell", 16),
            new Part("Метатель", "body_gorilla_thrower", 4.4f),
        ],
        [
            new Part("Кулаки", "chassis_gorilla_knuckle", 6.3f, e => e.speedGorillaKnuckle),
            new Part("Тумбы", "chassis_gorilla_stump", 12.2f, e => e.speedGorillaStump),
            new Part("Подушка", "chassis_gorilla_hover", 3.4f, e => e.speedGorillaHover),
        ], fps: 6) { Throat = new(29, 15) }
        .Born<Gorilla>().Num(3).Night(e => e.gorillaFrom, e => e.gorillaWeight, e => e.gorillaMax).Homes(e => e.gorillaHomes);

    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Kind> Kinds = [Boogie, Gorilla];

    /// <summary>A body or a chassis. Its sheet is also its name in saved parties.</summary>
    public class Part(string title, string sheet, float hp, Func<GameConfig.EnemyCfg, float> speed = null, float stride = 0)
    {
        public string Title { get; } = title;
        public string Sheet { get; } = sheet;

        /// <summary>Hit points that the part adds to those of the creature.</summary>
        public float Hp { get; set; } = hp;

        /// <summary>Pixels of ground that one walk cycle covers; 0 when the gait doesn't follow the ground.</summary>
        public float Stride { get; } = stride;

        /// <summary>Pixels per second on this chassis; 0 for a body.</summary>
        public float Speed => speed?.Invoke(GameConfig.I.enemies) ?? 0;

        public void SetHp(float hp) => Hp = Math.Max(hp, 0);
    }

    public class Kind : RaidKind<Kind>
    {
        /// <summary>Name of the head's only picture.</summary>
        public string Head { get; }
        public float HeadHp { get; set; }

        /// <summary>Pixels from the head's place to the ember in the throat, when it faces right.</summary>
        public Vector2 Throat { get; init; }

        /// <summary>Pixels from the chassis's place to those of the body and of the head, when it faces right.</summary>
        public Vector2 BodyMount { get; set; }
        public Vector2 HeadMount { get; set; }

        public IReadOnlyList<Part> Bodies { get; }
        public IReadOnlyList<Part> Chassis { get; }

        /// <summary>Frames per second of the walk, for a chassis without a stride.</summary>
        public float Fps { get; }

        public Kind(
            string title, string head, float headHp, Vector2 bodyMount, Vector2 headMount,
            Part[] bodies, Part[] chassis, float fps)
        {
            Title = title;
            (Head, HeadHp) = (head, headHp);
            (BodyMount, HeadMount) = (bodyMount, headMount);
            (Bodies, Chassis) = (bodies, chassis);
            Fps = fps;
        }

        // Setters for UnitFit, like Part.SetHp.
        public void SetHeadHp(float hp) => HeadHp = Math.Max(hp, 0);
        public void SetBodyMount(Vector2 at) => BodyMount = at;
        public void SetHeadMount(Vector2 at) => HeadMount = at;

        public Part RollBody(RaidPlan.Dice dice = null) => Bodies[RaidPlan.Dice.Or(dice).Range(0, Bodies.Count)];
        public Part RollChassis(RaidPlan.Dice dice = null) => Chassis[RaidPlan.Dice.Or(dice).Range(0, Chassis.Count)];
    }
}
