namespace Tarnwel;

// The cannon's bolt flies level and hurts nothing but a boss.
public sealed partial class TitanFx
{
    /// <summary>Pixels that a bolt flies per second.</summary>
    const float BOLT_SPEED = 620;

    /// <summary>Pixels after which a bolt is gone.</summary>
    const float BOLT_REACH = 1200;

    /// <summary>Pixels between two sparks of a bolt's trail.</summary>
    const float BOLT_TRAIL = 6;

    /// <summary>Seconds that a bolt's path glows after it.</summary>
    const float CHANNEL_LIFE = 0.45f;

    /// <summary>How far the light of a bolt's hit spreads over a boss's shield; 1 is the usual reach.</summary>
    const float SHIELD_POWER = 1.35f;

    /// <summary>Height in pixels below which a muzzle raises dust.</summary>
    const float DUSTY_MUZZLE = 150;

    struct Bolt
    {
        public Vector2 Pos, Start;
        public int Dir;

        /// <summary>World x at which the bolt bursts by itself, if Hits is true.</summary>
        public float HitX;

        /// <summary>Whether HitX lies ahead of the muzzle. If not, the bolt flies on for BOLT_REACH.</summary>
        public bool Hits;

        /// <summary>Pixels flown since the last spark.</summary>
        public float Carry;

        /// <summary>Seconds since the shot, by which the bolt flickers.</summary>
        public float Age;
    }

    readonly List<Bolt> bolts = [];

    /// <summary>Fires a bolt, with all that is seen and heard of the shot.</summary>
    /// <param name="targetX">World x at which the bolt bursts by itself if it meets no boss before.</param>
    /// <param name="port">Place at which the cartridge case is thrown out.</param>
    public void Cannon(Vector2 muzzle, int dir, float targetX, Vector2 port)
    {
        Sfx.At("titan_cannon_shot", muzzle.X);
        bolts.Add(new() { Pos = muzzle, Start = muzzle, Dir = dir, HitX = targetX, Hits = (targetX - muzzle.X) * dir > 0 });
        Vector2 ahead = new(dir, 0), mirror = new(dir, 1);
        blinks.Add(new(BlinkKind.Cannon, muzzle, Life: 0.14f, D: ahead));
        blinks.Add(new(BlinkKind.PlasmaRing, muzzle + 6 * ahead, Life: 0.3f, R: 44));
        blinks.Add(new(BlinkKind.PlasmaBurst, muzzle + 6 * ahead, Life: 0.12f, R: 40));
        Shine(muzzle, PLASMA[1], MUZZLE_SHINE, MUZZLE_REACH);

        for (int i = 0; i < 14; i++)
            Add(Kind.Smoke, muzzle + Vary(2, 14) * ahead, mirror * new Vector2(Vary(20, 150), Vary(-14, 34)),
                life: Vary(1, 1.9f), r0: Vary(2, 3.5f), r1: Vary(7, 12));
        for (int i = 0; i < 22; i++)
            Add(Kind.Plasma, muzzle, mirror * new Vector2(Vary(120, 460), Vary(-90, 90)),
                life: Vary(0.15f, 0.4f), r0: Vary(1.5f, 2.5f), r1: 0.5f);
        for (int i = 0; i < 10; i++)
            Add(Kind.Plasma, muzzle - Vary(2, 8) * ahead, new(Vary(-10, 40) * dir, Vary(80, 170) * Alternate(i)),
                life: Vary(0.08f, 0.16f), r0: 2, r1: 0.6f);
        Add(Kind.Brass, port, mirror * new Vector2(-Vary(40, 70), Vary(110, 150)), life: 3.5f);
        for (int i = 0; i < 10 && muzzle.Y < DUSTY_MUZZLE; i++)
            Add(Kind.Dust, new(muzzle.X + Vary(6, 90) * dir, 1), mirror * new Vector2(Vary(40, 130), Vary(4, 16)),
                life: Vary(0.7f, 1.3f), r0: 2, r1: Vary(6, 10));
    }

    void MoveBolts(float dt)
    {
        for (int i = bolts.Count - 1; i >= 0; i--)
        {
            var bolt = bolts[i];
            var from = bolt.Pos;
            bolt.Age += dt;
            bolt.Pos.X += BOLT_SPEED * dt * bolt.Dir;
            for (bolt.Carry += BOLT_SPEED * dt; bolt.Carry >= BOLT_TRAIL; bolt.Carry -= BOLT_TRAIL)
                Add(Kind.Plasma, new(Vary(from.X, bolt.Pos.X), from.Y + Vary(-4, 4)),
                    new(-bolt.Dir * Vary(10, 60), Vary(-30, 30)),
                    life: Vary(0.2f, 0.45f), r0: Vary(1.5f, 2.5f), r1: 0.5f);
            bolts[i] = bolt;
            if (!(Armed && StrikesBoss(from, bolt.Pos, dt, out var end)) && !Spent(bolt, out end)) continue;
            blinks.Add(new(BlinkKind.Channel, bolt.Start, CHANNEL_LIFE, D: end));
            bolts.RemoveAt(i);
        }
    }

    /// <summary>
    /// Lets a bolt that meets a boss on this stretch burst and wound him; returns whether it did, and where. In the fog of the
    /// salt den's ooze it may burst early and do no harm.
    /// </summary>
    bool StrikesBoss(Vector2 from, Vector2 to, float dt, out Vector2 at)
    {
        float damage = GameConfig.I.titan.cannonDamage;
        if (RiftBoss.I.Alive() is { Alive: true } rift && rift.Struck(from, to, out at))
        {
            Boom(at, BOLT_BOOM, nuke: true, ooze: false);
            rift.Hit(damage, titan: true, gun: "cannon");
            rift.ShieldHit(at, SHIELD_POWER);
            return true;
        }
        at = to;
        if (SaltRock.I.Alive() is not { } salt) return false;
        bool fogged = salt.Fog(to) > 0 && salt.FogBurst(to, dt);
        if (!fogged && !salt.CannonStruck(from, to, out at)) return false;
        Boom(at, BOLT_BOOM, nuke: true, ooze: true);
        if (!fogged) salt.CannonHit(at, damage);
        return true;
    }

    /// <summary>
    /// Lets a bolt that has reached its aim burst harmlessly. Returns whether it has ended, there or after flying too far.
    /// </summary>
    bool Spent(in Bolt bolt, out Vector2 at)
    {
        at = bolt.Pos;
        if (!bolt.Hits || (at.X - bolt.HitX) * bolt.Dir < 0) return Math.Abs(at.X - bolt.Start.X) > BOLT_REACH;
        at.X = bolt.HitX;
        Boom(at, BOLT_BOOM, nuke: true, ooze: false);
        return true;
    }
}
