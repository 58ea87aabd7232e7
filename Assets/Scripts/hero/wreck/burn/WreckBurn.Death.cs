namespace Tarnwel;

// How a wreck dies that nobody repairs: it smoulders from its holes outward, its cabin blows out, and it crumbles into ash from
// the top.
public sealed partial class WreckBurn
{
    /// <summary>Seconds of smouldering until the blast.</summary>
    const float D_SMOLDER = 1.4f;

    /// <summary>Seconds from the blast until the hull crumbles.</summary>
    const float D_CRUMBLE_AT = 0.45f;

    /// <summary>Seconds of crumbling.</summary>
    const float D_CRUMBLE = 1.2f;

    /// <summary>Seconds of cooling after the blast.</summary>
    const float D_COOL = 1.3f;

    /// <summary>Seconds of the whole death. The wreck stays longer if it still burns then.</summary>
    public const float DEATH_TIME = 4.65f;

    /// <summary>Seconds after the blast for which its fireball rises.</summary>
    const float FIREBALL = 0.45f;

    /// <summary>Seconds after the blast for which it dazzles.</summary>
    const float DAZZLE = 0.2f;

    /// <summary>Embers and puffs of smoke per second at the most.</summary>
    const float DEATH_EMBERS = 42, DEATH_PUFFS = 9;

    /// <summary>Heat, in units of TitanFire, of the flames on the hull and on the arm, and of the fireball.</summary>
    const float HULL_HEAT = 21, ARM_HEAT = 15, FIREBALL_HEAT = 30;

    /// <summary>Pixels by which the hull and the arm sink.</summary>
    const float D_SINK = 26, ARM_SINK = 13;

    /// <summary>Seconds since the death began, −1 before.</summary>
    float deathT = -1;
    bool boomed;

    /// <summary>The torn-off arm, which dies with the hull; null without one.</summary>
    Piece armPiece;

    /// <summary>Heights of the hull and of the arm before they sink.</summary>
    float hullBaseY, armBaseY;

    /// <summary>Seconds since the blast; negative before.</summary>
    float SinceBoom => deathT - D_SMOLDER;

    /// <summary>How far the smouldering before the blast has come, from 0 to 1.</summary>
    float Smoulder => Ease.Smooth(deathT / D_SMOLDER);

    /// <summary>How hot the wreck is: rises from 0 to 1 until the blast, and then falls again.</summary>
    float Heat => boomed ? Math.Max(0, 1 - SinceBoom / D_COOL) : Smoulder;

    /// <summary>Share of the crumbling that is done. It runs on beyond 1, until the lowest pixels have dropped too.</summary>
    float Crumble => Math.Max(0, (SinceBoom - D_CRUMBLE_AT) / D_CRUMBLE);

    /// <summary>Begins the wreck's death. Pilot and hatch burn with the hull, if they are seen.</summary>
    public void Die(SpriteRenderer pilot, SpriteRenderer hatch)
    {
        if (deathT >= 0) return;
        (deathT, weldT, liftU) = (0, -1, -1);
        Sfx.At("coop_wreck_smolder", hull.T.Position.X, hull.T.Position.Y);
        foreach (var shard in shards) shard.Kill();
        shards.Clear();

        glassAt = Array.ConvertAll(hull.Src.Px, IsGlass);
        Stamp(pilot);
        Stamp(hatch);
        if (torso.Lives()) hull.Sr.Color = torso.Color.WithAlpha(1);
        hull.T.SetParent(Object);
        hullBaseY = hull.T.Position.Y;
        if (Arm is { } lost && lost.Sprite.Lives()) TakeArm(lost);
        (torso, arm) = (null, null);
        PlanDeath();

        // Painted now and not in the next frame: the hero hides his own pictures of the wreck in this one.
        PaintDeath();
        PaintArmDeath();
        Log.Info("Кооп: лежачего поднять некому — гибель");
    }

    /// <summary>Paints another layer of the wreck into the hull's own pixels.</summary>
    void Stamp(SpriteRenderer layer)
    {
        if (!layer.Lives() || !layer.Sprite.Lives()) return;
        Picture from = Picture.Of(layer.Sprite), into = hull.Src;
        for (int i = 0; i < from.Px.Length; i++)
        {
            if (from.Px[i].A == 0) continue;
            var world = layer.Object.Position + (from.Place(i) + new Vector2(0.5f) - from.Pivot) * new Vector2(SideOf(layer), 1);
            var px = (world - hull.T.Position) * new Vector2(hull.Side, 1) + into.Pivot;
            int x = Maths.FloorInt(px.X), y = Maths.FloorInt(px.Y);
            if (into.Has(x, y)) into.Px[x + y * into.W] = from.Px[i];
        }
    }

    void TakeArm(SpriteRenderer lost)
    {
        armPiece = LoosePiece("arm", Picture.Of(lost.Sprite), lost.Object.Position, lost, lost.Order);
        armPiece.Sr.Color = lost.Color.WithAlpha(1);
        armBaseY = lost.Object.Position.Y;
        lost.Object.Discard();
    }

    void DeathTick(float dt)
    {
        deathT += dt;
        if (!boomed && SinceBoom >= 0) Boom();
        hull.T.Position = hull.T.Position with { Y = hullBaseY - D_SINK * Ease.Smooth(Crumble) };
        if (Crumble < 0.6f) BurnAlongTop();
        if (armPiece != null && Crumble < 0.5f && Smoulder > 0.3f) fire.Heat(ArmFirePoint(armPiece.Sr), half: 1, ARM_HEAT * Heat);
        if (boomed && SinceBoom < FIREBALL) DrawFireball(SinceBoom);
        DeathSmoke(dt);
        for (int i = Heat > 0.2f ? Fx.Count(DEATH_EMBERS * Heat * dt) : 0; i > 0; i--)
        {
            Vector2 px = new(SharedRandom.Range(4, hull.Src.W - 4), inkTop - SharedRandom.Range(0, 10));
            Emit(HULL_EMBER, hull.ToWorld(px), EMBER);
        }
        PaintDeath();
        PaintArmDeath();
        if (pile != null) PaintPile(reveal: 1, crumble: Math.Min(1.2f * Crumble, 1));
        foreach (var chunk in chunks) ChunkTick(chunk, dt);
        fire.Tick(dt, visible: true);
        if (deathT >= DEATH_TIME && !fire.Burning) Object.Discard();
    }

    void BurnAlongTop()
    {
        for (int x = 3; x <= hull.Src.W - 4; x += 6)
        {
            int i = x + topRow[x] * hull.Src.W;
            if (topRow[x] < 0 || SinceKindled(i) <= 0 || boomed && blown[i]) continue;
            fire.Heat(hull.ToWorld(i), half: 1, HULL_HEAT * Heat * (0.7f + 0.3f * Maths.Sin(6 * deathT + x)));
        }
    }

    void DrawFireball(float age)
    {
        var at = hull.ToWorld(cab);
        float radius = 4 + 9 * Ease.Smooth(4 * age), strength = FIREBALL_HEAT * (1 - age / FIREBALL);
        for (float up = -radius; up <= radius; up += 2)
        {
            int half = Maths.RoundInt(MathF.Sqrt(Math.Max(radius * radius - up * up, 0)) / 1.2f);
            fire.Heat(at + new Vector2(0, 2 + 14 * age + up), half, strength * (1.25f - 0.6f * Math.Abs(up) / radius));
        }
        if (age < DAZZLE) Painter.I?.Glow(at, 20, new(1, 0.93f, 0.78f, 0.8f * (1 - age / DAZZLE)), ord + L_FLASH);
    }

    void DeathSmoke(float dt)
    {
        smoke.Alpha = 1;
        if (holes.Count == 0) return;
        float rate = boomed ? Math.Max(0.3f, 0.9f - 0.5f * SinceBoom / (DEATH_TIME - D_SMOLDER)) : 0.3f + 0.7f * Smoulder;
        for (smokeAcc += DEATH_PUFFS * rate * dt; smokeAcc >= 1; smokeAcc--)
        {
            var at = Crumble < 0.8f ? OverAnyHole() : new(hull.ToWorld(cab).X + Vary(-20, 20), 4);
            Puff(at, thin: rate < 0.5f, amt: 0.25f + 0.4f * rate);
        }
    }
}
