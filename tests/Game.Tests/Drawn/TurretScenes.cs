using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Moments in the life of the right turret, with the hero beside it.</summary>
static class TurretScenes
{
    /// <summary>More seconds of digging than any heap needs.</summary>
    const float DUG_OUT = 99;

    /// <summary>The first tier is done, and the second is being printed.</summary>
    public static void Print(World w)
    {
        var turret = Visit(w);
        turret.Dig(DUG_OUT);
        turret.Unseal();
        turret.DebugFinishTier();
        turret.TakeIron();
    }

    /// <summary>The turret aims at a gorilla.</summary>
    public static void Fight(World w)
    {
        var turret = Visit(w);
        turret.DebugArm();
        GameConfig.I.turret.aimTime = 11;   // the picture is taken after ten seconds
        var gorilla = w.Hatch(AlienParts.Gorilla.Make(), side: 1);
        gorilla.X = turret.X + 340;
    }

    /// <summary>The turret shoots at a gorilla that is nearer.</summary>
    public static void Shoot(World w)
    {
        Fight(w);
        GameConfig.I.turret.aimTime = 1;
        w.Enemies[^1].X = w.TurretOf(side: 1).X + 260;
    }

    /// <summary>A tier is paid, but there is no iron in the world, so the turret's printer begs for some.</summary>
    public static void Beg(World w)
    {
        var turret = Visit(w);
        foreach (var ore in w.OreNodes.Concat<Entity>(OreShard.All).ToList()) ore.Object.Discard();
        turret.Dig(DUG_OUT);
        turret.Unseal();
        turret.DebugPayTier();
    }

    /// <summary>The heap is half dug, and beside it lie an orb that is buried and one that is half dug.</summary>
    public static void Dig(World w)
    {
        var turret = Visit(w);
        turret.Dig(GameConfig.I.turret.heapDigTime / 2);
        w.MakeOrb(turret.X - 200, turret);
        var orb = w.MakeOrb(turret.X + 90, turret);
        orb.DebugOrder();
        orb.Dig(GameConfig.I.turret.orbDigTime / 2);
    }

    /// <summary>A wall is built farther out, so the turret folds into a tank and drives there.</summary>
    public static void Drive(World w)
    {
        Visit(w).DebugArm();
        w.Walls.Find(wall => wall.Side == 1 && wall.Slot == 1).Restore(new() { level = 1, hp = 10 });
    }

    /// <summary>Two blows destroy the turret's orb, the eye that fires.</summary>
    public static void Burst(World w)
    {
        var turret = Visit(w);
        turret.DebugArm();
        // The first blow breaks the orb, and any other one makes it burst.
        turret.Orb.Hit(TurretOrb.MaxHp);
        turret.Orb.Hit(1);
    }

    static Turret Visit(World w)
    {
        var turret = w.TurretOf(side: 1);
        SceneTable.GoTo(w, turret.X - 110);
        return turret;
    }
}
