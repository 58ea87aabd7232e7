namespace Tarnwel;

// Knows how far the large undertakings have come: turrets, the rocket, the war on the rift, the secrets.
public sealed partial class BotBrain
{
    /// <summary>Pixels from the boss towards the base at which its lair begins. All that lies further out belongs to it.</summary>
    const float LAIR = 380;

    /// <summary>Pixels from the boss to which the bot backs off.</summary>
    const float LAIR_RETREAT = 460;

    /// <summary>Seconds between searches of the scene for what hasn't been found yet.</summary>
    const float BOSS_LOOK = 5, SECRET_LOOK = 10;

    RiftBoss boss;

    /// <summary>Hideouts with a chest: the derelict's cabin (CabinMade is about the rocket's), and the forest's.</summary>
    SecretCabin cabin;
    SecretForest grove;

    /// <summary>Game times from which to search again. NEVER is long past, so the first search comes at once.</summary>
    double bossLookAt = NEVER, secretLookAt = NEVER;

    static int ArmedOn(int side) => W.Turrets.Count(t => t.Lives() && t.Armed && (t.X - HomeX) * side > 0);
    static bool TurretsReady() => TurretFocus() == 0;

    /// <summary>Side that needs a turret next: −1 or 1, or 0 for none.</summary>
    static int TurretFocus() => ArmedOn(side: -1) == 0 ? -1 : ArmedOn(side: 1) == 0 ? 1 : 0;

    /// <summary>Whether a turret's printer lacks its part, or will once robots have dug the turret out.</summary>
    static bool TurretWaitsPart() => W.Turrets.Exists(t => t.Lives() && (t.NeedsDig || t.WantsPart));
    static bool IsLabTrip(Plan p) => p.Target is TurretLab;

    static bool EngineMade => W.RocketSmelter.Alive() is { Ready: true } || Taken(part: 0);
    static bool CabinMade => W.RocketCarousel.Alive() is { Ready: true } || Taken(part: 1);
    static bool FairingMade => W.RocketHive.Alive() is { Ready: true } || Taken(part: 2);
    static bool RocketReady => W.RocketBuild.Alive() is { IsReady: true };
    static float LiftX => W.RocketBuild.AxisX + RocketGear.LIFT_X;

    /// <summary>Whether a part has left its workshop, or is being fetched: 0 the engine, 1 the cabin, 2 the fairing.</summary>
    static bool Taken(int part) => W.RocketBuild.Lives() && W.RocketBuild.Taken(part);

    /// <summary>Number of the rocket's three parts that are made, whether they are in the rocket yet or not.</summary>
    public static int PartsReady() => (EngineMade ? 1 : 0) + (CabinMade ? 1 : 0) + (FairingMade ? 1 : 0);
    /// <summary>Whether x is near the lift of a finished rocket; false while the rocket is being built.</summary>
    static bool NearLift(float x, float within) => RocketReady && Math.Abs(x - LiftX) < within;

    /// <summary>Returns the beginning of the name of a pay mast (a gate), such as "hive_pay", which names its workshop.</summary>
    static string WorkshopOf(Entity gate) => gate.Object.Name.Split("_pay")[0] + "_pay";

    /// <summary>Role of the robots that work in a pay mast's workshop.</summary>
    static Robot.Role? GateRole(Entity gate) => WorkshopOf(gate) switch
    {
        "hive_pay" => Robot.Role.Builder,
        "cent_pay" => Robot.Role.Repairman,
        "smelter_pay" => Robot.Role.Miner,
        _ => null,
    };

    /// <summary>Number of the workshop's other masts that are paid.</summary>
    static int GatesPaid(Entity gate) =>
        HivePay.All.Count(other => other.Lives() && other != gate && other.Full && WorkshopOf(other) == WorkshopOf(gate));

    static bool TitanFit(TitanField titan) => titan.Lives() && titan.Hp > 0 && titan.Hp >= TITAN_READY * titan.MaxHp;

    RiftBoss Boss
    {
        get
        {
            if (!boss.Lives() && Time.Now > bossLookAt) (boss, bossLookAt) = (Scenes.First<RiftBoss>(), Time.Now + BOSS_LOOK);
            return boss.Alive();
        }
    }

    bool InLair(float x) => Boss is { } b && (x - b.X) * SideOf(b.X) > -LAIR;

    /// <summary>World x to which the bot flees from the boss's lair.</summary>
    float LairEdge() => Boss is { } b ? b.X - SideOf(b.X) * LAIR_RETREAT : HomeX;

    bool CavesInWay() =>
        Boss is { } b && W.Caves.Exists(c => c.Lives() && c.Alive && SideOf(c.X) == SideOf(b.X) && FromHome(c.X) < FromHome(b.X));

    /// <summary>Whether one of the caves on the boss's side has fallen; false for the other side.</summary>
    bool SideCleared(int side) =>
        Boss is { } b && SideOf(b.X) == side && W.Caves.Exists(c => c.Lives() && !c.Alive && SideOf(c.X) == side);

    void FindSecrets()
    {
        if (Time.Now < secretLookAt) return;
        secretLookAt = Time.Now + SECRET_LOOK;
        cabin = cabin.Alive() ?? Scenes.First<SecretCabin>();
        grove = grove.Alive() ?? Scenes.First<SecretForest>();
    }

    /// <summary>Whether there is a chest with this SaveKey whose memory plank hasn't reached a backpack yet.</summary>
    static bool ChestLeft(string key)
    {
        foreach (var chest in MemoryChest.All)
            if (chest.Lives() && chest.SaveKey == key && !chest.Taken) return true;
        return false;
    }
}
