namespace Tarnwel;

// Launch keys that clear the way to the boss, or put the hero in front of it.
public partial class World
{
    /// <summary>Lets all caves fall, and with "--cleared" the boss too.</summary>
    void ShowCleared()
    {
        foreach (var cave in Caves)
            if (cave.Alive) cave.SetFallen();
        if (noCavesDemo) Log.Info("--nocaves: пещер живых нет, босс жив");
        if (!clearedDemo) return;
        if (RiftBoss.I.Alive() is { Alive: true } rift) rift.RestoreBuried();
        if (SaltRock.I.Alive() is { Alive: true } salt) salt.RestoreKilled();
        Log.Info("--cleared: пещер живых нет, босс убит");
    }

    /// <summary>
    /// Puts the hero where he can watch the boss die or its shield light up; the warlord's salute has placed him already.
    /// </summary>
    void ShowBoss()
    {
        const float BEFORE_RIFT = 100;
        bool saluting = warlordDemo?.StartsWith("salute") == true;
        if (RiftBoss.I.Alive() is { } rift && (RiftBoss.DemoKillAt > 0 || RiftBoss.DemoShield) && !saluting)
            PutHero(rift.X - BEFORE_RIFT * rift.Side);
        else if (SaltRock.DemoKill && SaltRock.I.Lives()) SaltRockSetup();
    }

    /// <summary>Puts the hero in front of the salt den, well out of its claws' reach.</summary>
    void SaltRockSetup()
    {
        const float SALT_DEMO_AWAY = 40;
        if (hero.Lives() && SaltRock.I.Alive() is { } den) PutHero(den.SafeX - SALT_DEMO_AWAY * den.Side);
        else Log.Error("--saltrock: жижи на карте нет — ключ работает только в Пустыне");
    }
}
