namespace Tarnwel;

// Launch keys that clear the way to the boss, or put the hero before it.
public partial class World
{
    /// <summary>All caves have fallen, and with "--cleared" the boss too.</summary>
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

    /// <summary>The hero stands where he can watch the boss die, or its shield light up.</summary>
    void ShowBoss()
    {
        const float BEFORE_RIFT = 100, BEFORE_SALT = 40;
        bool saluting = warlordDemo?.StartsWith("salute") == true;
        if (RiftBoss.I.Alive() is { } rift && (RiftBoss.DemoKillAt > 0 || RiftBoss.DemoShield) && !saluting)
            PutHero(rift.X - BEFORE_RIFT * rift.Side);
        else if (SaltRock.DemoKill && SaltRock.I.Alive() is { } salt) PutHero(salt.SafeX - BEFORE_SALT * salt.Side);
    }
}
