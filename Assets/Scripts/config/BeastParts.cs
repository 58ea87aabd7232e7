using System.Globalization;

namespace Tarnwel;

/// <summary>
/// The creatures that are drawn whole, unlike those of AlienParts; some have a choice of chassis. A row begins with the title,
/// the name of the sheets and the height in pixels at which shooters aim, unless the creature's class has an AimHeight of its
/// own. Each chassis comes with the hit points that it adds. What the calls after that set is told in <see cref="Kind"/> and
/// <see cref="RaidKind"/>.
/// </summary>
public static partial class BeastParts
{
    /// <summary>For each sheet the place of the nose in each frame: pixels ahead of the creature's foot, and above it.</summary>
    [Lasting(Because.CATALOG)]
    static readonly Dictionary<string, Vector2[]> noses = [];

    public static readonly Kind Digger = new Kind("Копач", "digger", 13,
            new Gear("Лапы-лопаты", "paws", 2, e => e.speedDiggerPaws),
            new Gear("Кольчатая", "worm", 5, e => e.speedDiggerWorm),
            new Gear("Толкачи", "pusher", 0.8f, e => e.speedDiggerPusher))
        .Hp(4).Born<Digger>().Num(5)
        .Night(e => e.diggerFrom, e => e.diggerWeight, e => e.diggerMax).Homes(e => e.diggerHomes);

    public static readonly Kind Glider = new Kind("Планер", "glider", 16,
            new Gear("Перепончатое", "membrane", 1, e => e.speedGliderMembrane),
            new Gear("Стрекозиное", "dragon", 0.4f, e => e.speedGliderDragon),
            new Gear("Пузырное", "bladder", 2.2f, e => e.speedGliderBladder))
        .Hp(1).Moving("fly").Born<Glider>().Num(6)
        .Night(e => e.gliderFrom, e => e.gliderWeight, e => e.gliderMax).Homes(e => e.gliderHomes);

    public static readonly Kind Spitter = new Kind("Плевун", "spitter", 24,
            new Gear("Треножник", "tripod", 1, e => e.speedSpitterTripod),
            new Gear("Ходули", "stilts", 0.5f, e => e.speedSpitterStilts),
            new Gear("Подошва", "pad", 2.6f, e => e.speedSpitterPad))
        .Hp(1).Born<Spitter>().Num(7)
        .Night(e => e.spitterFrom, e => e.spitterWeight, e => e.spitterMax).Homes(e => e.spitterHomes);

    public static readonly Kind Brooder = new Kind("Матка", "brooder", 26,
            new Gear("Четвероногая", "one", 2, e => e.speedBrooder))
        .Hp(6).Born<Brooder>().Num(8)
        .Night(e => e.brooderFrom, e => e.brooderWeight, e => e.brooderMax).Homes(e => e.brooderHomes);

    public static readonly Kind Shaker = new Kind("Трясун", "shaker", 34,
            new Gear("Птичьи", "one", 3, e => e.speedShaker))
        .Hp(9).Born<Shaker>().Num(9)
        .Night(e => e.shakerFrom, e => e.shakerWeight, e => e.shakerMax).Homes(e => e.shakerHomes);

    public static readonly Kind Grapple = new Kind("Крючник", "grapple", 20)
        .HpIn(nameof(GameConfig.EnemyCfg.grappleHp)).Plain().Paced(e => e.speedGrapple).Born<Grapple>().Num(10);

    public static readonly Kind Leech = new Kind("Пиявка", "leech", 6)
        .HpIn(nameof(GameConfig.EnemyCfg.leechHp)).Alone().Paced(e => e.speedLeech).Shown(fps: 7)
        .Nose("leech", "9,1 9,1 9,1 9,1 9,1 9,1 10,0.5 10,0.5")
        .Nose("leech_jump", "9,1 8,1 7,1 7,1 6,1 7,5 10,6.5 12,5.5 13,2.5 13,0.5 13,0.5 11,1 9,1 12,0.5 10,0.5 9,1")
        .Born<Leech>().Num(1).Night(e => e.leechFrom, e => e.leechWeight, e => e.leechMax).Homes(e => e.leechHomes);

    public static readonly Kind Frog = new Kind("Лягушка", "frog", 14)
        .HpIn(nameof(GameConfig.EnemyCfg.frogHp)).Alone().Paced(e => e.speedFrog).Shown(fps: 6.7f, speed: 90, mirror: true)
        .Nose("frog", "10.5,5.5 10.5,3.5 10.5,8.5 10.5,4.5")
        .Born<Frog>().Num(4).Night(e => e.frogFrom, e => e.frogWeight, e => e.frogMax).Homes(e => e.frogHomes);

    public static readonly Kind Gimlet = new Kind("Буравчик", "gimlet", 12)
        .HpIn(nameof(GameConfig.EnemyCfg.gimletHp)).Plain().Paced(e => e.speedGimlet).Moving("swim").Shown(fps: 12)
        .Portraited("portrait_gimlet")
        .Born<Gimlet>().Num(12).Night(e => e.gimletFrom, e => e.gimletWeight, e => e.gimletMax).Homes(e => e.gimletHomes);

    public static readonly Kind Periscope = new Kind("Перископ", "periscope", 50)
        .HpIn(nameof(GameConfig.EnemyCfg.periscopeHp)).Plain().Paced(e => e.speedPeriscope).Moving("crawl").Shown(fps: 12)
        .Portraited("portrait_periscope").Badged("portrait_periscope").Morning()
        .Born<Periscope>().Num(15)
        .Night(e => e.periscopeFrom, e => e.periscopeWeight, e => e.periscopeMax).Homes(e => e.periscopeHomes);

    public static readonly Kind Roller = new Kind("Навозник", "roller", 12)
        .HpIn(nameof(GameConfig.EnemyCfg.rollerHp)).Plain().Paced(e => e.speedRoller).Moving("run").Shown(fps: 30, mirror: true)
        .Shield("Шар", 12)
        .Born<Roller>().Num(13).Night(e => e.rollerFrom, e => e.rollerWeight, e => e.rollerMax).Homes(e => e.rollerHomes);

    public static readonly Kind Chain = new Kind("Позвонец", "chain", 9)
        .HpIn(nameof(GameConfig.EnemyCfg.chainHp)).Plain().Paced(e => e.speedChain).Moving("crawl_10").Shown(fps: 30)
        .Portraited("portrait_chain")
        .Born<Chain>().Num(14).Night(e => e.chainFrom, e => e.chainWeight, e => e.chainMax).Homes(e => e.chainHomes);

    public static readonly Kind SandFleas = new Kind("Песчаные блохи", "sandflea", 4)
        .HpIn(nameof(GameConfig.EnemyCfg.sandFleaHp)).Plain().Paced(e => e.speedSandFlea).Shown(fps: 12)
        .Born<SandFleas>().Num(11)
        .Night(e => e.sandFleaFrom, e => e.sandFleaWeight, e => e.sandFleaMax).First(e => e.sandFleaFirst)
        .Homes(e => e.sandFleaHomes);

    public static readonly Kind Saltwing = new Kind("Песчаный скат", "saltwing", 20)
        .HpIn(nameof(GameConfig.EnemyCfg.saltwingHp)).Plain().Paced(e => e.speedSaltwing).Moving("fly").Shown(fps: 14)
        .Portraited("portrait_saltwing")
        .Born<Saltwing>().Num(16)
        .Night(e => e.saltwingFrom, e => e.saltwingWeight, e => e.saltwingMax).Homes(e => e.saltwingHomes);

    public static readonly Kind Sandwhale = new Kind("Песчаный кит", "sandwhale", 80)
        .HpIn(nameof(GameConfig.EnemyCfg.sandwhaleHp)).Plain().Paced(e => e.speedSandwhale).Moving("fly").Shown(fps: 14)
        .Portraited("portrait_sandwhale")
        .Born<Sandwhale>().Num(17)
        .Night(e => e.sandwhaleFrom, e => e.sandwhaleWeight, e => e.sandwhaleMax).Homes(e => e.sandwhaleHomes);

    /// <summary>All kinds, in the order in which raids choose among them at random; they never choose Grapple.</summary>
    [Lasting(Because.CATALOG)]
    public static readonly IReadOnlyList<Kind> Kinds =
    [
        Leech, SandFleas, Gimlet, Roller, Chain, Periscope, Saltwing, Sandwhale,
        Frog, Digger, Glider, Spitter, Brooder, Shaker, Grapple,
    ];

    /// <summary>Returns the place of the nose in the frame that a sprite shows; false if it isn't known.</summary>
    public static bool NoseOf(Sprite sprite, out Vector2 nose)
    {
        nose = default;
        if (!sprite.Lives() || !sprite.Texture.Lives() || !noses.TryGetValue(sprite.Texture.Name, out var points)) return false;
        int frame = Tex.FrameOf(sprite);
        if (frame < 0 || frame >= points.Length) return false;
        nose = points[frame];
        return true;
    }

    /// <summary>Adds the noses of a sheet: one "x,y" for each frame, with blanks between them.</summary>
    public static void AddNose(string sheet, string frames) => noses[sheet] =
        [.. frames.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Point)];

    static Vector2 Point(string text)
    {
        string[] xy = text.Split(',');
        return new(float.Parse(xy[0], CultureInfo.InvariantCulture), float.Parse(xy[1], CultureInfo.InvariantCulture));
    }
}
