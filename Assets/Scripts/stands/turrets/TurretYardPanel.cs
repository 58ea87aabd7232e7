/*
 * Builds a single row of icon buttons with tips, which drive the turret test yard by hand. Init
 * must run first: it keeps the yard and ties each icon to an action, nearly all of them methods of
 * the yard that do nothing while it is closed. From then on OnFrame decides each frame whether the
 * row shows.
 */
using static Tarnwel.CheatIcons;

namespace Tarnwel;

/// <summary>The turret yard's buttons.</summary>
public sealed class TurretYardPanel : StandPanel
{
    /// <summary>Side of a button, the gap between two, the row's height and its least distance from the screen's top.</summary>
    const float SIZE = 30, GAP = 8, HEIGHT = 42, TOP = 52;
    const float TIP_W = 300;

    TurretYard yard;

    public void Init(TurretYard stand)
    {
        // Set before the table below, because entries such as yard.Restart bind to the yard at
        // once, while the lambdas read the field only when clicked.
        yard = stand;
        Begin(TOP, TIP_W);
        (Action<UiObject, Color> Icon, string Tip, Action Click)[] keys =
        [
            (Play, "Расставить двор заново", yard.Restart),
            (CheatIcons.Next, "Вся жизнь турели: раскопка, спираль, ярусы, шар, переезд — потом выпускай тварей", yard.PlayLife),
            (Inked(Drill, WORKER), "Шахтёр", () => yard.AddWorker(Robot.Role.Miner)),
            (Inked(Torch, WORKER), "Ремонтник", () => yard.AddWorker(Robot.Role.Repairman)),
            (Shard, "Положить кусок железа", yard.DropShard),
            (Trash, "Убрать всё железо", yard.ClearIron),
            (WipeCrew, "Убрать всех роботов", yard.WipeRobots),
            (Money, "Оплатить в один клик: то, на что отвечает антенна", () => World.FastPay(World.I.BeamCandidate)),
            (Spade, "Принтер выкопан", yard.DigHeap),
            (Flask, "Лаборатории расчищены", yard.ClearLabs),
            (Tower, "Три яруса напечатаны", yard.BuildMast),
            (EyeOpen, "Турель к бою: мачта собрана, шар в ложе", yard.ArmTurret),
            (Arrows, "Показать в стороне, как дрон ставит спираль", yard.ShowPartDrop),
            (Drain, "Показать в стороне принтер, который просит железа", yard.ShowBegging),
            (CheatIcons.Target, "Выстрелить перед собой", yard.Fire),
            (ToWall, "Поставить стену справа", yard.RaiseWall),
            (Frame("chassis_boogie_legs", 0), "Выпустить тварь за правой стеной", yard.AddBeast),
            (Frame("glider_dragon_fly", 0), "Выпустить летающую тварь за правой стеной", yard.AddFlyer),
        ];
        // The last button has no gap after it, so one GAP comes off: 18 keys give 18 * 38 - 8 =
        // 676 pixels.
        var row = Row("yard", down: 0, new(keys.Length * (SIZE + GAP) - GAP, HEIGHT));
        for (int i = 0; i < keys.Length; i++)
            Button(row, i * (SIZE + GAP), SIZE, keys[i].Icon, keys[i].Click, lit: null, keys[i].Tip);
        // Hidden until OnFrame finds the yard open.
        Rows.Active = false;
    }

    protected override void OnFrame()
    {
        Rows.Active = yard.Lives() && yard.IsOpen;
        // Tested after the assignment above, so the base's frame work is skipped while the row is
        // hidden.
        if (Rows.Active) base.OnFrame();
    }
}
