namespace Tarnwel;

/// <summary>The caves and the bosses in them.</summary>
[Serializable]
public sealed class CavesSave
{
    /// <summary>Where fallen caves lie.</summary>
    public List<float> dead = [];

    /// <summary>Where damaged caves are.</summary>
    public List<float> hurtX = [];

    /// <summary>Hit points of each of the caves in <see cref="hurtX"/>.</summary>
    public List<float> hurtHp = [];

    public float pollenLeft, pollenX;

    public bool riftDead;
    public float riftHp = -1;
    public float[] saltClawHp, saltClawX, saltCrust;
    public float saltHpLost;
    public bool saltDead;
}
