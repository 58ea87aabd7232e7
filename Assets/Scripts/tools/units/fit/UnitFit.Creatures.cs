namespace Tarnwel;

// Creatures, whose joints write straight into the catalogues that they are made from, and peaceful animals, which have no joints.
public static partial class UnitFit
{
    internal const string CREATURES = "Твари";

    /// <summary>Step in which hit points are edited.</summary>
    const float HP_GRAIN = 0.1f;

    /// <summary>Frames per second at which a peaceful animal on show walks.</summary>
    const float FAUNA_FPS = 8;

    /// <summary>The most grams of energy that a peaceful animal holds when it is put into the world.</summary>
    const float FAUNA_FILL = 1.2f;

    static void BuildAliens()
    {
        foreach (var kind in AlienParts.Kinds)
        {
            string where = "AlienParts · " + kind.Title;
            var bodyJoint = MountJoint("body", kind.BodyMount, kind.SetBodyMount);
            var headJoint = MountJoint("head", kind.HeadMount, kind.SetHeadMount);
            var headHp = AddHp(kind.Head, where + " · голова", "headHp: {1:0.0}f", kind.HeadHp, kind.SetHeadHp);
            foreach (var part in kind.Bodies.Concat(kind.Chassis))
                AddHp(part.Sheet, $"{where} · {part.Title}", "hp: {1:0.0}f", part.Hp, part.SetHp);

            var kit = AddKit(CREATURES, kind.Title);
            var legs = kit.Add(CHASSIS_TITLE, kind.Chassis.Select(static part => part.Title));
            var trunk = kit.Body = kit.Add("Тело", kind.Bodies.Select(static part => part.Title));
            kit.Make = () =>
            {
                AlienParts.Part chassis = legs.Pick(kind.Chassis), body = trunk.Pick(kind.Bodies);
                return new()
                {
                    Head = kind.Head, Body = body.Sheet, Chassis = chassis.Sheet,
                    BodyMount = kind.BodyMount, HeadMount = kind.HeadMount, BodyJoint = bodyJoint, HeadJoint = headJoint,
                    Fps = kind.Fps, Speed = chassis.Speed, Stride = chassis.Stride,
                    HpHead = headHp, HpBody = Find(HpKey(body.Sheet)), HpGear = Find(HpKey(chassis.Sheet)),
                };
            };
            if (kind.Make != null)
                kit.Spawn = x => Loose(() => Forced(kind, trunk.Pick(kind.Bodies), legs.Pick(kind.Chassis)), x);

            Joint MountJoint(string slot, Vector2 code, Action<Vector2> push) => Add(
                $"alien/{kind.Head}/{slot}", where, slot + "Mount: new Vector2({0}f, {1}f)", flat: false, code, push, grain: 1);
        }
    }

    /// <summary>Makes a creature with the chosen parts.</summary>
    static Enemy Forced(AlienParts.Kind kind, AlienParts.Part body, AlienParts.Part chassis)
    {
        var enemy = kind.Make();
        if (enemy is Alien alien) (alien.ForcedBody, alien.ForcedChassis) = (body, chassis);
        return enemy;
    }

    static void BuildBeasts()
    {
        foreach (var kind in BeastParts.Kinds)
        {
            string where = "BeastParts · " + kind.Title;
            if (kind.HpField != null) AddConfig(HpKey(kind.Id), $"«Твари» → «{kind.Title}» → «Жизни»", kind);
            else AddHp(kind.Id, where, ".Hp({1:0.0}f)", kind.BodyHp, kind.SetBodyHp);
            var shield = kind.ShieldTitle == null ? null : AddHp(
                kind.Id + "_shield", $"{where} · {kind.ShieldTitle}", ".Shield(…, {1:0.0}f)", kind.ShieldHp, kind.SetShieldHp);
            foreach (var gear in kind.Gears)
                AddHp(GearKey(kind, gear), $"{where} · {gear.Title}", "hp: {1:0.0}f", gear.Hp, gear.SetHp);

            var kit = AddKit(CREATURES, kind.Title);
            var gears = kind.Gears.Count == 0 ? null : kit.Add(CHASSIS_TITLE, kind.Gears.Select(static gear => gear.Title));
            kit.Make = () =>
            {
                var gear = Wear(kind, gears);
                return new()
                {
                    Chassis = kind.Sheet(gear, kind.Walk), Fps = kind.ViewFps,
                    Speed = kind.ViewSpeed > 0 ? kind.ViewSpeed : kind.Speed(gear), Mirror = kind.Mirror,
                    HpBody = Body(kind), HpGear = gear == null ? null : Find(HpKey(GearKey(kind, gear))),
                    HpShield = shield, ShieldTitle = kind.ShieldTitle,
                };
            };
            if (kind.Make != null) kit.Spawn = x => Loose(() => Forced(kind, Wear(kind, gears)), x);
        }
    }

    static string GearKey(BeastParts.Kind kind, BeastParts.Gear gear) => $"{kind.Id}_{gear.Key}";

    /// <summary>Returns the chosen chassis of a beast; null for a kind without a choice.</summary>
    static BeastParts.Gear Wear(BeastParts.Kind kind, Axis gears) =>
        gears == null || kind.Gears.Count == 0 ? null : gears.Pick(kind.Gears);

    /// <summary>Makes a creature that wears this gear; with null, a beast chooses its own at random.</summary>
    static Enemy Forced(BeastParts.Kind kind, BeastParts.Gear gear)
    {
        var enemy = kind.Make();
        if (enemy is Beast beast) beast.Forced = gear;
        return enemy;
    }

    /// <summary>
    /// Returns the side of the base to which a new robot, creature or animal at x belongs. On test stands all belong to the right.
    /// </summary>
    static int HomeSide(World w, float x) => w.OnStand ? 1 : World.SideOf(x);

    /// <summary>Puts a creature into the world at x, as one of those that come from that side of the base.</summary>
    static void Loose(Func<Enemy> make, float x)
    {
        if (World.I.Alive() is not { } w) return;
        var enemy = make();
        enemy.Object.SetParent(w.Stage, keepWorld: false);
        enemy.Init(HomeSide(w, x));
        enemy.X = x;
        w.Enemies.Add(enemy);
    }

    static void BuildFauna()
    {
        foreach (var kind in FaunaKinds.All)
        {
            var kit = AddKit("Живность", kind.Title);
            kit.Make = () => new()
            {
                Chassis = kind.Walk, Feed = kind.Graze, Fps = FAUNA_FPS, Speed = GameConfig.I.worldMap.speed, Stride = kind.Stride,
            };
            kit.Spawn = x =>
            {
                if (World.I.Alive() is { } w) w.fauna.Alive()?.Spawn(kind, HomeSide(w, x), x, Vary(0, FAUNA_FILL));
            };
        }
    }

    /// <summary>Adds a part's hit points to the editor, as a joint that holds them in its Y.</summary>
    /// <param name="form">How they stand in the source, with {1} for their number.</param>
    static Joint AddHp(string part, string where, string form, float hp, Action<float> set) =>
        Add(HpKey(part), where, form, flat: true, new(0, hp), value => set(value.Y), HP_GRAIN);

    /// <summary>Hit points that the configuration holds. The joint follows it, and an edit goes into its file at once.</summary>
    static void AddConfig(string key, string where, BeastParts.Kind kind)
    {
        if (byKey.ContainsKey(key)) return;
        var code = new Vector2(0, (float)kind.HpField.GetValue(new GameConfig.EnemyCfg()));
        Enter(new(key, where, "{1:0.0}", flat: true, code, value => Put(value.Y), HP_GRAIN) { InConfig = true })
            .Follow(new(0, kind.BodyHp));

        void Put(float hp)
        {
            kind.SetBodyHp(hp);
            GameConfig.SaveFields(file => kind.HpField.SetValue(file.enemies, Math.Max(0, hp)));
        }
    }

    /// <summary>The joint of a beast's hit points, as they are just now.</summary>
    public static Joint Body(BeastParts.Kind kind)
    {
        var joint = Find(HpKey(kind.Id));
        if (joint is { InConfig: true } && !Maths.Near(joint.Value.Y, kind.BodyHp)) joint.Follow(new(0, kind.BodyHp));
        return joint;
    }
}
