namespace Tarnwel;

/// <summary>A swarm.</summary>
[Unbuilt]
public partial class SandFleas : Enemy
{
    public override float HpFor(int day) => BeastParts.SandFleas.BodyHp;
    public override float WalkSpeed => BeastParts.SandFleas.Speed(null);
    public override float HitDamage => Cfg.sandFleaDamage;
    public override float Theft => Cfg.sandFleaTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }

    /// <summary>How many have been run over, and how fast the last walker was.</summary>
    [Party] public static int Squashed { get; set; }
    [Party] public static float SquashSpeed { get; set; }

    /// <summary>Squashes those on the ground between two places, pushed this way; answers how many.</summary>
    [Unbuilt] public static int SquashUnder(World w, float from, float to, int dir) => 0;
}
