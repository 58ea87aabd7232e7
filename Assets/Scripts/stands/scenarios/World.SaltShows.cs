namespace Tarnwel;

public partial class World
{
    /// <summary>The hero stands before the salt den, just out of its claws' reach.</summary>
    void SaltRockSetup()
    {
        const float BEFORE = 40;
        if (hero.Lives() && SaltRock.I.Alive() is { } den) PutHero(den.SafeX - BEFORE * den.Side);
        else Log.Error("--saltrock: жижи на карте нет — ключ работает только в Пустыне");
    }
}
