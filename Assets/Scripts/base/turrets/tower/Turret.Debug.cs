using System.Text;
using static System.FormattableString;

namespace Tarnwel;

// Short cuts through a turret's life, for launch keys and test stands.
public partial class Turret
{
    /// <summary>True if every turret pays its next tier by itself.</summary>
    [Party] public static bool DebugAutoPay;

    /// <summary>Pays the digging of the heap, or the next tier, which then still waits for its iron.</summary>
    public void DebugPayTier()
    {
        if (State == Phase.Heap) (digOrdered, digPaid) = (true, DigCost);
        if (State != Phase.Idle || MastDone) return;
        paid = TierCost;
        AskForIron();
    }

    /// <summary>Finishes the next tier at once, paid or not.</summary>
    public void DebugFinishTier()
    {
        if (State == Phase.Idle)
        {
            paid = TierCost;
            TakeIron();
        }
        if (State == Phase.Printing) FinishTier();
    }

    /// <summary>Digs the heap up and builds the whole mast at once. It gets no orb, which is its eye and its gun.</summary>
    public void DebugBuildMast()
    {
        const float LONG_ENOUGH = 999;
        Dig(LONG_ENOUGH);
        Unseal();
        Remove(ref partSr);
        while (!MastDone && State is Phase.Idle or Phase.Printing) FinishTier();
        RemovePrinter();
        // The mast's tiers have layers of their own.
        if (State == Phase.Ready) Spr.Enabled = false;
    }

    /// <summary>Builds the turret at once and puts an orb on it, so that it can shoot.</summary>
    public void DebugArm()
    {
        DebugBuildMast();
        if (Orb == null && World.I.Lives()) World.I.MakeOrb(X, this).DebugSeat();
    }

    /// <summary>Puts a beacon onto a heap that isn't dug up yet, as if the hero had thrown it.</summary>
    public void DebugTag()
    {
        if (StillHeap) PlantBeacon(landed: true);
    }

    /// <summary>Fires one bolt to the right, at nobody.</summary>
    public void DebugFire()
    {
        const float FAR = 300;
        if (Orb is not { Seated: true }) return;
        Vector2 eye = EyeAt, at = eye + new Vector2(FAR, 0);
        Orb.AimAt(at);
        NewBolt().Init(eye, at, Cfg.shotDamage, Cfg.boltSpeed);
        Discharge(eye, Vector2.UnitX);
    }

    public string Report() =>
        $"турель {(Side < 0 ? "слева" : "справа")}: {State}@{X:F0}, ярусов {Tiers}/{TIERS}, " +
        $"оплачено {(int)paid}/{TierCost}, шар {(Orb == null ? "нет" : Orb.Broken ? "подбит" : "цел")}";

    /// <summary>Describes every creature as the turret's eye sees it.</summary>
    public string DebugAim()
    {
        var eye = EyeAt;
        var line = new StringBuilder(
            Invariant($"глаз ({eye.X:F0},{eye.Y:F0}) мёртвая зона {Cfg.deadAngle:F0}°, дальность {Cfg.shotRange:F0};"));
        foreach (var e in World.I.Enemies.Where(e => e.Lives()))
        {
            float angle = FromDown(Apex(eye), e.AimPoint) / Maths.TO_RADIANS;
            line.Append(Invariant($" {Named(e)} размер {e.Size:F0} ширина {e.Width:F0} полоса ±{e.AimHalf:F0} "));
            line.Append(Invariant($"угол {angle:F0}° {(Fits(e, eye) ? "достаёт" : "НЕ достаёт")};"));
        }
        return line + " ведёт: " + (target.Lives() ? Named(target) : "никого");

        static string Named(Enemy e) => Invariant($"{e.GetType().Name}@{e.X:F0}");
    }
}
