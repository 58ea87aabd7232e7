namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The party that is taken up again, none for a new one.</summary>
    public SaveData resume;

    /// <summary>What the base keeps for a second player.</summary>
    public SecondSave secondRecord;

    /// <summary>The party is to go on in space: 1 by rocket, 2 on the shuttle's deck.</summary>
    public int aloftResume;

    /// <summary>Reads the party before anything of it stands.</summary>
    [Unbuilt] public void ResumeClock() { }
    [Unbuilt] public void DecideTutorial() { }

    [Unbuilt] public void ResumePen(WorldSave ws) { }
    [Unbuilt] public void ResumeWarlords(WorldSave ws) { }
    [Unbuilt] public void ResumeSecond(SecondSave s) { }
    [Unbuilt] public void ResumeRobot(RobotSave s) { }
    [Unbuilt] public void ResumeEnemy(EnemySave s) { }

    /// <summary>Seconds of play, guessed from the day for older files.</summary>
    [Unbuilt] public float PlayedOf(WorldSave ws) => 0;

    /// <summary>The things on a test stand; the lists take where its walls and annexes were.</summary>
    [Unbuilt] public SaveData CaptureStand(List<float> wallX, List<float> annexX) => new();
    [Unbuilt] public void ResumeStand(SaveData d, List<float> wallX, List<float> annexX) { }
}
