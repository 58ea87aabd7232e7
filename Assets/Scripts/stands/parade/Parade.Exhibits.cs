namespace Tarnwel;

// The numbered row at the left end. Everything in it that has an energy mast keeps it raised.
public sealed partial class Parade
{
    /// <summary>Pixels between two things of the row.</summary>
    const float MAST_GAP = 56;

    /// <summary>Seconds of digging that are enough to open any heap at once.</summary>
    const float DUG = 999;

    /// <summary>A thing of the row. Half is half the ground that it takes, in pixels; Make puts it at an x.</summary>
    sealed record Exhibit(string Title, float Half, Func<float, Component> Make);

    /// <summary>The turret that still lies in its heap. The row's laboratory and orb belong to it.</summary>
    Turret mastHeap;

    /// <summary>The row from left to right. The last two differ in rhythm so that their beads don't sparkle together.</summary>
    Exhibit[] Exhibits() =>
    [
        new("Пристройка",                   17, x => w.MakeAnnex(x, GameConfig.I.resources.refitCost,
            hostEdge: x - Annex.FEED_HOST)),
        new("Стена",                        12, MakeWall),
        new("Зарядная станция",             70, x => w.New<ChargeStation>(station => station.Init(x))),
        new("Обломок шахтёра",              22, x => w.LayWreck(x, Robot.Role.Miner)),
        new("Обломок строителя",            22, x => w.LayWreck(x, Robot.Role.Builder)),
        new("Обломок ремонтника",           30, x => w.LayWreck(x, Robot.Role.Repairman)),
        new("Турель: куча, жучок",          26, MakeHeap),
        new("Турель: машина",               30, MakePrinter),
        new("Лаборатория: жучок",           52, MakeLab),
        new("Шар турели: жучок",            31, MakeOrb),
        new("Залежь железа: жучок",         26, x => Tagged(w.MakeOreNode(x, variant: 0))),
        new("Куча кристаллов: жучок",       26, x => Tagged(w.MakeRock(x))),
        new("Дерево на постаменте: лапы",   70, MakeTree),
        new("Ток: просит",                   8, x => w.New<MastDemo>(demo => demo.Init(x, direction: -1, seed: -1.7f))),
        new("Ток: отдаёт",                   8, x => w.New<MastDemo>(demo => demo.Init(x, direction: 1, seed: 1.7f))),
    ];

    static float WidthOf(Exhibit[] row) => MAST_GAP + row.Sum(static exhibit => 2 * exhibit.Half + MAST_GAP);

    void MastRow(Exhibit[] row, float left)
    {
        var labels = ParadeLabels.Make("ParadeLabels", root);
        float edge = left + MAST_GAP;
        for (int i = 0; i < row.Length; i++)
        {
            var (title, half, make) = row[i];
            float x = Maths.Round(edge + half);
            var made = make(x);
            if (made is Entity thing) thing.ForceMast = true;
            if (made is TreeCore { Plinth: var plinth } && plinth.Lives())
                plinth.Taker.ForceMast = plinth.Giver.ForceMast = true;
            labels.Add(new(x, MAST_LABEL_Y), $"{i + 1} · {title}");
            edge += 2 * half + MAST_GAP;
        }
    }

    Wall MakeWall(float x)
    {
        var wall = w.New<Wall>(wall => wall.Init(side: -1, slot: 0, x));
        w.Walls.Add(wall);
        return wall;
    }

    Turret MakeTurret(float x)
    {
        var turret = w.New<Turret>(turret => turret.Init(x, side: -1));
        w.Turrets.Add(turret);
        return turret;
    }

    Turret MakeHeap(float x)
    {
        mastHeap = MakeTurret(x);
        mastHeap.DebugTag();
        return mastHeap;
    }

    Turret MakePrinter(float x)
    {
        var turret = MakeTurret(x);
        turret.Dig(DUG);
        if (turret.State == Turret.Phase.Sealed) turret.Unseal();
        return turret;
    }

    TurretLab MakeLab(float x)
    {
        var lab = w.New<TurretLab>(lab => lab.Init(x, kind: 1, mastHeap));
        w.Labs.Add(lab);
        lab.PlantBeacon();
        return lab;
    }

    TurretOrb MakeOrb(float x)
    {
        var orb = w.MakeOrb(x, mastHeap);
        orb.PlantBeacon(landed: true);
        return orb;
    }

    static Deposit Tagged(Deposit deposit)
    {
        deposit.PlantBeacon();
        return deposit;
    }

    TreeCore MakeTree(float x)
    {
        var tree = w.New<TreeCore>(tree => tree.Init(x));
        if (tree.Plinth.Lives()) tree.Plinth.FixNow();
        return tree;
    }
}
