/*
 * Declares a type for each settings section named here, with no members: the semicolon after the
 * class name stands for an empty body, so an instance can be created but carries no settings. Most
 * are nested in the partial GameConfig class and are therefore reached from outside as
 * GameConfig.X, while the last six belong directly to the namespace. Every type is marked
 * [Serializable], so that a serializer that relies on this attribute accepts it.
 */
namespace Tarnwel;

public partial class GameConfig
{
    [Serializable] public class MusicCfg;
    [Serializable] public class SfxCfg;
    [Serializable] public class GameCfg;
    [Serializable] public class CoopCfg;
    [Serializable] public class ProtagonistCfg;
    [Serializable] public class WalkerCfg;
    [Serializable] public class GaitCfg;
    [Serializable] public class BeamCfg;
    [Serializable] public class PackCfg;
    [Serializable] public class WorldCfg;
    [Serializable] public class CameraCfg;
    [Serializable] public class InspectCfg;
    [Serializable] public class WallCfg;
    [Serializable] public class RobotCfg;
    [Serializable] public class TurretCfg;
    [Serializable] public class ResourceCfg;
    [Serializable] public class DifficultyCfg;
    [Serializable] public class EnemyCfg;
    [Serializable] public class RiftsCfg;
    [Serializable] public class YardCfg;
    [Serializable] public class BossCfg;
    [Serializable] public class EclipseCfg;
    [Serializable] public class TreeCfg;
    [Serializable] public class LightCfg;
    [Serializable] public class WorldMapCfg;
    [Serializable] public class SunCfg;
    [Serializable] public class SkyCfg;
    [Serializable] public class CloudsCfg;
    [Serializable] public class LayoutCfg;
    [Serializable] public class WeatherCfg;
    [Serializable] public class InputCfg;
    [Serializable] public class MobileCfg;
    [Serializable] public class TitanCfg;
    [Serializable] public class ColossusCfg;
    [Serializable] public class HighlightCfg;
    [Serializable] public class PetCfg;
    [Serializable] public class AchievementCfg;
    [Serializable] public class HintCfg;
    [Serializable] public class OutpostCfg;
    [Serializable] public class ProgressCfg;
}

/// <summary>
/// These six sit outside GameConfig, so other code names them without the GameConfig prefix. Moving
/// one inside would change its full name and every reference that relies on the current one.
/// </summary>
[Serializable] public class SnowCfg;
[Serializable] public class WaterCfg;
[Serializable] public class WarlordCfg;
[Serializable] public class SpaceCfg;
[Serializable] public class FogCfg;
[Serializable] public class AuroraCfg;
