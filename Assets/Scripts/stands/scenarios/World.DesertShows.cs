namespace Tarnwel;

// Launch keys that lead to the desert's landmarks.
public partial class World
{
    void ShowDesert()
    {
        if (glassDemo) GlassworksSetup();
        if (oracleDemo) SandOracleSetup();
    }

    /// <summary>Puts the hero in front of the oracle, on the base's side and just too far away to wake it.</summary>
    void SandOracleSetup()
    {
        // Pixels from the hero to the oracle.
        const float ORACLE_DEMO_AWAY = 300;
        if (!hero.Lives()) return;
        if (!sandOracle.Lives())
        {
            Log.Warn("--oracle: Песочного оракула на этой карте нет — он стоит на Пустыне");
            return;
        }
        int side = sandOracle.X > 0 ? -1 : 1;
        if (oracleAwake) sandOracle.SetAwake(WorldTime.Now);
        else if (oracleReady) sandOracle.SetReady();
        hero.Facing = -side;
        PutHero(Maths.Round(sandOracle.X + side * ORACLE_DEMO_AWAY));
    }
}
