using Tap = Tarnwel.BotHands.Tap;

namespace Tarnwel;

// Buys a robot: the bot goes through the factory's door, then through the rows of heads, bodies and chassis with single taps.
public sealed partial class BotBrain
{
    /// <summary>Pixels from the factory's middle at which the bot stops, well inside the door (Factory.HALF_W).</summary>
    const float DOOR_STOP = 33.6f;

    /// <summary>Seconds between two tries to enter the factory.</summary>
    const float ENTER_GAP = 1.5f;

    /// <summary>Frames for which the bot looks at the shop before each tap.</summary>
    const int SHOP_LOOK = 4;

    /// <summary>Taps until the bot gives up.</summary>
    const int SHOP_TAPS = 40;

    /// <summary>Number of taps, from the first, that the report mentions.</summary>
    const int TAPS_TOLD = 12;

    /// <summary>Number of gunners that get a machine gun before any gets another weapon.</summary>
    const int MACHINE_GUNS = 2;

    /// <summary>Game time at which the bot last tried to enter the factory.</summary>
    float enterAt = NEVER;

    /// <summary>True from the first look at the open shop until the bot has bought a robot or gives up.</summary>
    bool shopStarted;

    /// <summary>Role of the robot that the bot wants to buy.</summary>
    Robot.Role shopJob;

    /// <summary>Frames since the shop's last movement or the last tap, and taps so far.</summary>
    int shopWait, shopTries;

    /// <summary>False while a developer has the inspector or the mover on, which keep players out of the factory.</summary>
    static bool DoorOpens => !Cheats.Inspect && !Cheats.Move;

    void EnterFactory(Protagonist hero, float now)
    {
        if (W.Factory.Alive() is not { } factory) return;
        DriveTo(hero, factory.X, DOOR_STOP, boost: true);
        if (ProbeDue(now))
            Probe(now, $"до ворот {factory.X - hero.X:0}, скорость {hero.Vx:0}, у двери {factory.AtDoor(hero)}, " +
                $"цех готов {factory.Ready}, зовёт {factory.Beckons(hero)}, руки заняты {hands.Busy}");
        if (factory.AtDoor(hero) && factory.Ready && PressEvery(ENTER_GAP, ref enterAt, now)) shopStarted = false;
    }

    void ShopTick(FactoryShop shop)
    {
        if (!shopStarted && !BeginShopping() || hands.Busy) return;
        shopWait = shop.Settled ? shopWait + 1 : 0;
        if (shopWait < SHOP_LOOK) return;
        shopWait = 0;
        if (++shopTries > SHOP_TAPS)
        {
            LeaveShop($"в цехе не нашёл «{JobName(shopJob)}» — вышел ни с чем");
            return;
        }
        if (shopTries <= TAPS_TOLD)
            Record("shop", $"цех, нажатие {shopTries}: ряд {shop.SelectedRow}/{shop.Rows}, голова {shop.SelectedHead.Title} " +
                $"(есть «{JobName(shopJob)}»: {HeadHas(shop.SelectedHead, shopJob)}), выбран {JobName(shop.SelectedJob)}");
        var tap = NextTap(shop);
        hands.Press(tap);
        // Below the last row of parts is the button that makes the robot (SelectedRow is Rows there). Down presses it.
        if (tap != Tap.Down || shop.SelectedRow < shop.Rows) return;
        Record("robot", "выпустил из цеха: " + JobName(shop.SelectedJob));
        (plan, shopStarted) = (null, false);
    }

    bool BeginShopping()
    {
        (shopStarted, shopTries, shopWait) = (true, 0, 0);
        shopJob = plan?.Act == Act.Enter ? plan.Job : Robot.Role.Gunner;
        Say("В цехе: ищу " + JobSought(shopJob), Mood.Robots);
        if (!JobLocked(shopJob)) return true;
        LeaveShop($"«{JobName(shopJob)}» под замком — выхожу");
        plan = null;
        return false;
    }

    void LeaveShop(string why)
    {
        Record("shop_fail", why);
        hands.Press(Tap.Cancel);
        shopStarted = false;
    }

    Tap NextTap(FactoryShop shop)
    {
        var head = shop.SelectedHead;
        if (!HeadOpen(head, shopJob)) return shop.SelectedRow == 0 ? HeadStep(head) : Tap.Up;
        return shop.SelectedRow == 1 && !Suits(head, shop.SelectedBody) ? BodyStep(head, shop.SelectedBody) : Tap.Down;
    }

    bool Suits(RobotParts.Head head, RobotParts.Part body) =>
        RobotParts.JobOf(head, body) == shopJob && (!WantMg() || body.Arm == RobotParts.Weapon.MachineGun);

    /// <summary>
    /// Returns the tap that steps to a higher or a lower index. Right steps higher if shopInverted is on, as it is by default;
    /// otherwise left does.
    /// </summary>
    static Tap Towards(bool higher) => higher != (GameConfig.I.robots.shopInverted > 0.5f) ? Tap.Left : Tap.Right;

    Tap HeadStep(RobotParts.Head cur)
    {
        int at = RobotParts.Heads.IndexOf(cur);
        var open = RobotParts.Heads.Index().Where(head => HeadOpen(head.Item, shopJob))
            .OrderBy(head => Math.Abs(head.Index - at));
        return Towards(higher: open.FirstOrDefault().Index > at);
    }

    Tap BodyStep(RobotParts.Head head, RobotParts.Part cur) =>
        Towards(higher: head.Bodies.FindIndex(body => Suits(head, body)) > head.Bodies.IndexOf(cur));

    /// <summary>Whether the robot to buy must have a machine gun.</summary>
    bool WantMg() =>
        shopJob == Robot.Role.Gunner &&
        Robots.Count(r => r.Job == shopJob && r.BodyPart.Arm == RobotParts.Weapon.MachineGun) < MACHINE_GUNS;
}
