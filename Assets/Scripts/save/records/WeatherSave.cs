namespace Tarnwel;

/// <summary>The weather.</summary>
[Serializable]
public sealed class WeatherSave
{
    public int now, kind, stage;
    public float stageT = -1;
    public int planned, plannedKind, drawnDay, hurricaneFrom;
    public float hurricaneLot, cloud, rain, storm, dust, wind;
    public float calm, calmLeft;
    public float calmWait = -1;
    public float wet, rush, dustBlood, snow, blizzard, diamond;
    public bool diamondDay;
    public float rime;
    public float rimeSide = -1;
}
