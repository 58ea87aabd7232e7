namespace Tarnwel;

// How a chain is hurt. Harm is counted in whole vertebrae.
public sealed partial class Chain
{
    /// <summary>Damage that kills the whole chain at once, however long it is.</summary>
    const float DEADLY = 100000;

    /// <summary>Height in pixels of the vertebrae behind the skull.</summary>
    const float SPINE_Y = 8.5f;

    /// <summary>Pixels that the front part jumps forward when the chain breaks.</summary>
    const float SPLIT_JOLT = 2.5f;

    /// <summary>Gravity of the splinters of bone, in pixels per second squared.</summary>
    const float BIT_FALL = 180;

    static readonly Color32 BONE = new(198, 209, 232), BONE_DARK = new(120, 130, 160), GLOW = new(236, 108, 196),
        SAND = new(188, 164, 128);

    /// <summary>Damage that hasn't cost a vertebra yet; less than VertebraHp while the chain lives.</summary>
    float wound;

    /// <summary>Pixels from the creature's x to where rockets aim.</summary>
    public override float BlastDx => Straight ? (VertebraX(n) - X) / 2 : 0;

    /// <summary>Pixels from x to the nearest part of the body, which a blast hits.</summary>
    public override float BodyGap(float x)
    {
        float tail = Straight ? VertebraX(n) : X;
        return Math.Abs(x - Math.Clamp(x, Math.Min(X, tail), Math.Max(X, tail)));
    }

    public override void Hit(float dmg)
    {
        if (dmg >= DEADLY) Perish();
        else
            for (wound += dmg; wound >= VertebraHp && act != Act.Death; wound -= VertebraHp) Knock();
    }

    /// <summary>
    /// Takes away one vertebra, whatever the damage: the one nearest to a rocket's blast. On a bent path it is always the skull.
    /// </summary>
    public override void Blast(Vector2 at, float dmg)
    {
        if (act == Act.Death) return;
        int nearest = 1;
        for (int k = 2; k <= n && Straight; k++)
            if (Math.Abs(VertebraX(k) - at.X) < Math.Abs(VertebraX(nearest) - at.X)) nearest = k;
        if (nearest == 1) Knock();
        else if (nearest == n) ShedTail();
        else Split(nearest);
    }

    /// <summary>
    /// Kills the whole chain. Only a straight chain has pictures of its crumbling; on a bent path it bursts at once.
    /// </summary>
    public override void Perish()
    {
        if (act == Act.Death) return;
        bool bursts = !Straight;
        Begin(Act.Death);
        if (!bursts) return;
        Bones(X, AimHeight, count: 14, up: 60);
        Crumbled();
    }

    /// <summary>Removes the chain, now that it lies in pieces; it counts as a kill ("recycled").</summary>
    void Crumbled()
    {
        ownDeath = true;
        Die(recycled: true, mark: true);
    }

    void Shorten(int length) => (n, Hp) = (length, VertebraHp * length);

    /// <summary>Takes the skull off. The next vertebra grows a new skull; on a bent path it has one at once.</summary>
    void Knock()
    {
        Bones(X + 2 * face, AimHeight, count: 10, up: 50);
        Sfx.At("chain_knock", X);
        HpView.Damage(this, VertebraHp);
        if (n == 1)
        {
            Hp = 0;
            Perish();
            return;
        }
        Shorten(n - 1);
        if (Straight)
        {
            lastX = X -= HEAD_GAP * face;
            Begin(Act.Regrow);
        }
        else pathU = Math.Max(0, pathU - HEAD_GAP);
    }

    void ShedTail()
    {
        Bones(VertebraX(n), SPINE_Y, count: 10, up: 50);
        Sfx.At("chain_split", VertebraX(n));
        Shorten(n - 1);
        HpView.Damage(this, VertebraHp);
        if (Trace) Log.Info($"позвонец: ракета оторвала хвост, длина {n} x={X:F0}");
    }

    /// <summary>Breaks the chain at a vertebra, which is lost. Those behind it become a chain of their own.</summary>
    void Split(int k)
    {
        float at = VertebraX(k);
        Bones(at, SPINE_Y, count: 16, up: 70);
        Sfx.At("chain_split", at);
        var rear = (Chain)World.I.Hatch(BeastParts.Chain.Make(), Side);
        (rear.X, rear.Mode, rear.State, rear.GuardedX) = (at - GAP * face, Mode, State, GuardedX);
        rear.Piece(n - k, face);
        Shorten(k - 1);
        MoveX(SPLIT_JOLT * face);
        if (Trace) Log.Info($"позвонец: ракета разорвала на {n} и {rear.n} x={X:F0}");
    }

    /// <summary>Makes this chain a piece with this number of vertebrae, which is growing its skull.</summary>
    public void Piece(int length, int dir)
    {
        Shorten(Math.Clamp(length, 1, N));
        (face, lastX) = (dir, X);
        Begin(Act.Regrow);
        Draw();
    }

    /// <summary>Throws splinters of bone.</summary>
    /// <param name="up">Their fastest upward speed, in pixels per second.</param>
    void Bones(float x, float y, int count, float up)
    {
        for (int i = 0; i < count; i++)
            Bit(new(x + Vary(-3, 3), y + Vary(-2, 2)), new(Vary(-50, 50), Vary(0.3f * up, up)), Vary(0.4f, 0.9f),
                i % 4 == 0 ? GLOW : i % 2 == 1 ? BONE_DARK : BONE);
    }

    /// <summary>Throws back splinters from a wall that the chain bites.</summary>
    void Chips(float x)
    {
        for (int i = 0; i < 5; i++)
            Bit(new(x, Vary(4, 12)), new(Vary(10, 45) * -face, Vary(10, 45)), Vary(0.3f, 0.6f), i % 2 == 1 ? BONE_DARK : SAND);
    }

    void Bit(Vector2 at, Vector2 vel, float life, Color color) =>
        Motes.Emit(at, vel, life, color, size: 1, accel: new(0, -BIT_FALL), order: Band + L_MAIN + 1);
}
