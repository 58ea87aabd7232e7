namespace Tarnwel;

// What a save holds of the fight. A loaded fight goes on with the claws, or with the ooze that follows them: a quake or a death
// that was under way counts as over.
public sealed partial class SaltRock
{
    /// <summary>Returns the claws' hit points and places, and the ooze's crust, for a save.</summary>
    public void Capture(out float[] hp, out float[] at, out float[] crust)
    {
        hp = [.. claws.Select(claw => Fights(claw) ? claw.Hp : 0)];
        at = [.. claws.Select(claw => claw.Lives() ? claw.X : 0)];
        crust = outside.CaptureCrust();
    }

    /// <summary>
    /// Restores the boss's hit points. Call it before <see cref="Restore"/>. A boss that lived keeps at least one, even if it
    /// had lost more than the settings now give it.
    /// </summary>
    /// <param name="lost">Hit points that the boss had lost when the party was saved.</param>
    public void RestoreHp(float lost, bool wasDead)
    {
        if (wasDead)
        {
            (dead, statsDue, deadT) = (true, false, UNDER_GONE);
            SetHp(0);
            outside.SetDead();
        }
        else if (lost > 0 && MaxHp > 0) SetHp(Math.Max(MaxHp - lost, 1));
    }

    /// <summary>Restores the claws and the ooze from what <see cref="Capture"/> returned.</summary>
    public void Restore(float[] hp, float[] at, float[] crust)
    {
        if (claws.Length == 0 || hp == null) return;
        for (int i = 0; i < Math.Min(claws.Length, hp.Length); i++)
        {
            if (claws[i].Alive() is not { } claw) continue;
            if (hp[i] > 0) claw.Hp = Math.Min(claw.Hp, hp[i]);
            else claw.RestoreDead(i < at?.Length ? at[i] : claw.X);
        }
        if (!AnyClawFights && !dead) outside.SetOut(crust);
    }

    /// <summary>For --cleared: makes the boss and its claws dead, without the show of their deaths.</summary>
    public void RestoreKilled()
    {
        RestoreHp(lost: 0, wasDead: true);
        Restore(hp: new float[claws.Length], at: null, crust: null);
    }
}
