using System.Collections;

namespace Tarnwel;

// What is built in which step. Each ends with its weight on the loading bar; no step should be long enough to see the bar stop.
public partial class World
{
    IEnumerator BootSteps()
    {
        LightCore.Begin();
        GameConfig.Load();
        yield return 0f;
        yield return 0f;

        SetupBiome();
        SeedDice();
        yield return 0.49f;

        BuildRoots();
        DropReplayKeys();
        AuditSave();
        ResumeClock();
        BuildCamera();
        BuildSky();
        BuildGround();
        yield return 0.04f;

        Dice.Begin(Seed);
        Object.Need<DiceClock>();
        yield return 1.06f;

        BuildRulers();
        yield return 0.35f;
        yield return 1.1f;

        SettleLight();
        BuildSpotAtlas();
        GC.Collect();
        yield return 0.02f;
    }
}
