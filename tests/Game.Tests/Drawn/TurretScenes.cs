using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Moments in the life of the right turret, with the hero beside it.</summary>
static class TurretScenes
{
    public static void Print(World w)
    {
        var turret = Visit(w);
        turret.Dig(99);
        turret.Unseal();
        turret.DebugFinishTier();
        turret.TakeIron();
    }

    public static void Fight(World w)
    {
        var turret = Visit(w);
        turret.DebugArm();
        GameConfig.I.turret.aimTime = 11;
        var gorilla = w.Hatch(AlienParts.Gorilla.Make(), 1, 1);
        gorilla.X = turret.X + 340;
    }

    public static void Drive(World w)
    {
        Visit(w).DebugArm();
        w.Walls.Find(wall => wall.Side == 1 && wall.Slot == 1).Restore(new() { level = 1, hp = 10 });
    }

    public static void Burst(World w)
    {
        var turret = Visit(w);
        turret.DebugArm();
        turret.Orb.Hit(TurretOrb.MaxHp);
        turret.Orb.Hit(1);
    }

    static Turret Visit(World w)
    {
        var turret = w.TurretOf(1);
        SceneTable.GoTo(w, turret.X - 110);
        return turret;
    }
}
