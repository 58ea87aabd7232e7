using static Tarnwel.LightCore.Pulse;

namespace Tarnwel;

// Written from the sheets by "dotnet run --project tools/art -- tables".
public static partial class LightCore
{
    /// <summary>The lamps of each sheet; <see cref="L"/> and <see cref="Lamp"/> tell what a row's numbers are.</summary>
    static Dictionary<string, Lamp[]> PropLamps() => new()
    {
        ["prop_accelerator_live"] =
        [
            L("огни", 1, 1, 44, 44, 0xA4EEFC),
        ],
        ["prop_adit_live"] =
        [
            L("огни", 7, 9, 10, 6, 0xFFD79A, 96, 0.6f),
        ],
        ["prop_barrels_live"] =
        [
            L("огни", 10, 4, 13, 4, 0xB8FFA8),
        ],
        ["prop_batteries_live"] =
        [
            L("огни", 5, 3, 4, 4, 0xA4EEFC, 48, 0.6f, from: 1, to: 5),
            L("огни", 3, 1, 10, 6, 0xFFD79A, 48, 0.6f, from: 1, to: 6),
        ],
        ["prop_billboard_live"] =
        [
            L("огни", 6, 3, 4, 4, 0xFFD79A, 77, 0.6f),
            L("огни", 46, 3, 4, 4, 0xFFD79A, 77, 0.6f),
            L("огни", 86, 3, 4, 4, 0xFFD79A, from: 1, to: 5),
        ],
        ["prop_bioreactor_live"] =
        [
            L("огни", 1, 1, 22, 44, 0xB8FFA8),
        ],
        ["prop_blight_live"] =
        [
            L("огни", 26, 36, 6, 6, 0xFF8CA8, 29, 0.6f),
            L("огни", 6, 37, 6, 6, 0xFF8CA8, 29, 0.6f),
            L("огни", 15, 7, 100, 32, 0xFF8CA8),
        ],
        ["prop_boiler_live"] =
        [
            L("огни", 3, 2, 7, 4, 0xFF8A70),
        ],
        ["prop_booth_live"] =
        [
            L("огни", 12, 1, 4, 4, 0xFFD79A, 77, 0.6f, to: 3),
        ],
        ["prop_bowlingpin_live"] =
        [
            L("огни", 6, 6, 8, 3, 0xFFD79A),
        ],
        ["prop_brazier"] =
        [
            L("огни", 17, 21, 17, 16, 0xF0A04C),
        ],
        ["prop_brazier_live"] =
        [
            L("огни", 6, 4, 15, 17, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 10, 12, 8, 10, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_bufferstop_live"] =
        [
            L("огни", 2, 2, 4, 4, 0xFF8A70, 67, 0.6f, to: 6),
        ],
        ["prop_bulb_live"] =
        [
            L("огни", 5, 4, 19, 5, 0xFFD79A, from: 1, to: 5),
        ],
        ["prop_bumpercars_live"] =
        [
            L("огни", 5, 3, 4, 4, 0xA4EEFC, 48, 0.6f),
            L("огни", 3, 1, 10, 6, 0xFFD79A, 48, 0.6f),
        ],
        ["prop_bunker_live"] =
        [
            L("огни", 10, 7, 22, 1, 0xFF8A70),
        ],
        ["prop_buoy_live"] =
        [
            L("огни", 1, 1, 6, 6, 0xFF8A70, 67, 0.6f, to: 1),
        ],
        ["prop_burrows_live"] =
        [
            L("огни", 6, 8, 94, 5, 0xFF8CA8),
        ],
        ["prop_bus_live"] =
        [
            L("огни", 4, 4, 6, 3, 0xFFD79A),
        ],
        ["prop_cables_live"] =
        [
            L("огни", 3, 1, 10, 6, 0xFFD79A, 48, 0.6f),
            L("огни", 5, 3, 4, 4, 0xA4EEFC, 48, 0.6f, from: 1, to: 6),
        ],
        ["prop_cafe_live"] =
        [
            L("огни", 1, 1, 20, 11, 0xFFD79A),
        ],
        ["prop_camp_live"] =
        [
            L("огни", 9, 3, 8, 10, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 11, 8, 4, 6, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_carousel_live"] =
        [
            L("огни", 6, 3, 2, 2, 0xFFD79A, 29, 0.6f, to: 5),
            L("огни", 15, 3, 2, 2, 0xFFD79A, 29, 0.6f),
            L("огни", 24, 3, 110, 2, 0xFFD79A),
        ],
        ["prop_containers_live"] =
        [
            L("огни", 6, 6, 4, 4, 0xB8FFA8, 67, 0.6f, to: 5),
        ],
        ["prop_crossing_live"] =
        [
            L("огни", 1, 1, 6, 6, 0xFF8A70, 48, 0.6f, to: 3),
            L("огни", 17, 1, 6, 6, 0xFF8A70, 48, 0.6f, from: 4),
        ],
        ["prop_cryopod_live"] =
        [
            L("огни", 2, 44, 2, 2, 0xA4EEFC, 67, 0.6f, to: 3),
        ],
        ["prop_dendy_live"] =
        [
            L("огни", 1, 10, 58, 34, 0xB8FFA8),
        ],
        ["prop_dish_live"] =
        [
            L("огни", 8, 7, 4, 4, 0xFF8A70, 67, 0.6f, to: 2),
        ],
        ["prop_dock_live"] =
        [
            L("огни", 3, 1, 10, 6, 0xFFD79A, 48, 0.6f),
            L("огни", 5, 3, 4, 4, 0xA4EEFC, 48, 0.6f, from: 2),
        ],
        ["prop_doghouse_live"] =
        [
            L("огни", 1, 1, 7, 1, 0xFFD79A),
        ],
        ["prop_drivein_live"] =
        [
            L("огни", 1, 1, 74, 52, 0xBCBCB8, pick: Pick.All),
        ],
        ["prop_excavator_live"] =
        [
            L("огни", 6, 4, 4, 4, 0xFFD79A, 67, 0.6f, to: 2),
        ],
        ["prop_eye_live"] =
        [
            L("огни", 17, 9, 6, 4, 0xA4EEFC, 77, 0.6f),
        ],
        ["prop_ferris_live"] =
        [
            L("огни", 53, 161, 2, 3, 0xFFD79A, 48, 0.6f, to: 0),
            L("огни", 53, 16, 2, 3, 0xFFD79A, 48, 0.6f, to: 0),
            L("огни", 11, 5, 168, 170, 0xFFD79A, from: 1),
        ],
        ["prop_floatrock_live"] =
        [
            L("огни", 21, 47, 25, 29, 0x7DDBF4),
            L("огни", 22, 47, 27, 28, 0xA4EEFC),
        ],
        ["prop_floodlight_live"] =
        [
            L("огни", 19, 24, 8, 8, 0xFFD79A, 96, 0.6f),
            L("огни", 33, 7, 8, 8, 0xFFD79A, 77, 0.6f, to: 3),
        ],
        ["prop_flycar_live"] =
        [
            L("огни", 6, 8, 5, 5, 0xA4EEFC),
        ],
        ["prop_fuel_live"] =
        [
            L("огни", 4, 3, 7, 3, 0xFFD79A),
        ],
        ["prop_gardener_live"] =
        [
            L("огни", 2, 2, 4, 4, 0xB8FFA8, 67, 0.6f),
        ],
        ["prop_garland_live"] =
        [
            L("огни", 54, 14, 3, 4, 0xFFD79A, 48, 0.6f),
            L("огни", 26, 11, 3, 4, 0xFFD79A, 48, 0.6f),
            L("огни", 82, 11, 3, 4, 0xFFD79A, to: 5),
            L("огни", 45, 14, 3, 3, 0xB8FFA8, 48, 0.6f, to: 5),
            L("огни", 17, 9, 3, 3, 0xB8FFA8, 48, 0.6f),
            L("огни", 100, 6, 3, 3, 0xB8FFA8),
            L("огни", 63, 14, 3, 3, 0xA4EEFC, 48, 0.6f),
            L("огни", 91, 9, 3, 3, 0xA4EEFC, 48, 0.6f),
            L("огни", 8, 6, 31, 10, 0xA4EEFC),
        ],
        ["prop_gazebo_live"] =
        [
            L("огни", 3, 12, 8, 4, 0xFFC57F, 48, 0.6f),
            L("огни", 3, 12, 8, 4, 0xFFD79A, 48, 0.6f),
        ],
        ["prop_giant_live"] =
        [
            L("огни", 10, 6, 5, 2, 0xA4EEFC),
        ],
        ["prop_glowcaps_live"] =
        [
            L("огни", 39, 12, 8, 6, 0xA4EEFC, 34, 0.6f),
            L("огни", 19, 13, 2, 2, 0xA4EEFC, 34, 0.6f),
            L("огни", 5, 9, 52, 15, 0xA4EEFC),
        ],
        ["prop_greenhouse_live"] =
        [
            L("огни", 85, 22, 6, 4, 0xB8FFA8, 29, 0.6f),
            L("огни", 13, 21, 7, 5, 0xB8FFA8, 29, 0.6f),
            L("огни", 37, 7, 126, 19, 0xB8FFA8),
        ],
        ["prop_habitat"] =
        [
            L("огни", 43, 46, 10, 3, 0xF0A04C),
            L("огни", 43, 41, 10, 5, 0xD47A44, 26, 0.42f),
        ],
        ["prop_habitat_live"] =
        [
            L("огни", 2, 2, 2, 2, 0xFF8A70, 67, 0.6f, to: 1),
        ],
        ["prop_helmet_live"] =
        [
            L("огни", 23, 29, 9, 11, 0xB8FFA8, 29, 0.6f),
            L("огни", 21, 22, 5, 4, 0xB8FFA8, 29, 0.6f),
            L("огни", 25, 15, 5, 4, 0xB8FFA8),
        ],
        ["prop_hive_live"] =
        [
            L("огни", 3, 7, 96, 73, 0xFF8CA8),
        ],
        ["prop_hourglass"] =
        [
            L("огни", 39, 86, 10, 4, 0xFFD79A),
        ],
        ["prop_hourglass_live"] =
        [
            L("огни", 2, 6, 9, 25, 0xFFD79A),
        ],
        ["prop_hydrofarm_live"] =
        [
            L("огни", 1, 1, 53, 1, 0xFFD79A),
        ],
        ["prop_icecream_live"] =
        [
            L("огни", 4, 5, 4, 4, 0xFFD79A, 67, 0.6f, to: 5),
            L("огни", 30, 5, 4, 4, 0xFFD79A, 67, 0.6f),
        ],
        ["prop_infectedtree_live"] =
        [
            L("огни", 6, 8, 72, 77, 0xFF8CA8),
        ],
        ["prop_kiln_live"] =
        [
            L("огни", 1, 112, 11, 13, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 4, 117, 6, 9, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_kiosk_live"] =
        [
            L("огни", 1, 2, 4, 4, 0xFFD79A, 67, 0.6f),
        ],
        ["prop_lamps_live"] =
        [
            L("огни", 8, 2, 6, 6, 0xFFD79A, 96, 0.6f),
        ],
        ["prop_lens_live"] =
        [
            L("огни", 1, 1, 10, 10, 0xFFD79A, 77, 0.6f),
        ],
        ["prop_lighthouse_live"] =
        [
            L("огни", 5, 5, 18, 10, 0xFFD79A, 134, 0.6f),
        ],
        ["prop_loco_live"] =
        [
            L("огни", 5, 7, 4, 4, 0xFF8A70, 67, 0.6f, to: 1),
        ],
        ["prop_manhole"] =
        [
            L("огни", 41, 13, 4, 4, 0xFFD79A, 38, 0.6f),
        ],
        ["prop_mascot_live"] =
        [
            L("огни", 1, 1, 11, 13, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 4, 6, 6, 9, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_mast_live"] =
        [
            L("огни", 10, 30, 4, 4, 0xFF8A70, 67, 0.6f, to: 1),
        ],
        ["prop_memorial_live"] =
        [
            L("огни", 1, 1, 13, 15, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 5, 8, 6, 9, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_meteor_live"] =
        [
            L("огни", 60, 17, 2, 2, 0xFF8CA8, 58, 0.6f),
            L("огни", 10, 13, 2, 2, 0xFF8CA8, 58, 0.6f),
            L("огни", 4, 5, 51, 61, 0xFF8CA8),
        ],
        ["prop_obelisk_live"] =
        [
            L("огни", 9, 5, 6, 6, 0xFF8CA8, 86, 0.6f),
            L("огни", 8, 29, 3, 63, 0xFF8CA8),
        ],
        ["prop_ohmu_home"] =
        [
            L("огни", 140, 68, 29, 22, 0xF0A04C),
            L("огни", 161, 83, 8, 5, 0xD47A44, 25, 0.42f),
            L("огни", 144, 79, 8, 5, 0xD47A44, 25, 0.42f),
            L("огни", 140, 63, 8, 5, 0xD47A44),
        ],
        ["prop_oilrig_live"] =
        [
            L("огни", 7, 7, 13, 15, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 11, 14, 6, 9, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_overpass_live"] =
        [
            L("огни", 1, 1, 4, 4, 0xFFD79A, 67, 0.6f, to: 5),
        ],
        ["prop_pod_live"] =
        [
            L("огни", 2, 2, 4, 4, 0xFF8A70, 67, 0.6f, to: 2),
        ],
        ["prop_pylon_live"] =
        [
            L("огни", 7, 4, 4, 4, 0xA4EEFC, 48, 0.6f),
            L("огни", 5, 2, 10, 6, 0xFFD79A, 48, 0.6f),
        ],
        ["prop_radar_live"] =
        [
            L("огни", 54, 6, 2, 2, 0xFF8A70, 58, 0.6f, to: 4),
        ],
        ["prop_reactor_live"] =
        [
            L("огни", 8, 41, 1, 1, 0xB8FFA8, 38, 0.6f, to: 0),
            L("огни", 25, 37, 1, 1, 0xB8FFA8, 38, 0.6f, to: 0),
            L("огни", 7, 13, 26, 29, 0xB8FFA8),
        ],
        ["prop_relay_live"] =
        [
            L("огни", 3, 5, 6, 6, 0xFF8A70, 67, 0.6f, to: 3),
        ],
        ["prop_robocamel_live"] =
        [
            L("огни", 100, 2, 2, 2, 0xFFD79A, 67, 0.6f, to: 5),
        ],
        ["prop_robotarm_live"] =
        [
            L("огни", 3, 1, 10, 6, 0xFFD79A, 48, 0.6f),
            L("огни", 5, 3, 4, 4, 0xA4EEFC, 48, 0.6f, from: 1, to: 6),
        ],
        ["prop_rocket_fisher"] =
        [
            L("огни", 30, 52, 8, 3, 0xF0A04C),
            L("огни", 29, 47, 10, 5, 0xD47A44, 26, 0.42f),
        ],
        ["prop_rs_charger_live"] =
        [
            L("огни", 50, 58, 4, 4, 0xA4EEFC, 58, 0.6f),
            L("огни", 4, 6, 15, 8, 0x7CE6FF),
        ],
        ["prop_rs_conveyor"] =
        [
            L("огни", 94, 17, 2, 2, 0xB8FFA8, 19, 0.6f),
            L("огни", 94, 17, 1, 1, 0x98F88A, 19, 0.6f),
        ],
        ["prop_rs_dummy_live"] =
        [
            L("огни", 7, 5, 6, 2, 0xFFD79A),
        ],
        ["prop_rs_heads_live"] =
        [
            L("огни", 9, 8, 84, 34, 0xA4EEFC),
        ],
        ["prop_rs_rack_live"] =
        [
            L("огни", 6, 5, 4, 4, 0xB8FFA8, 67, 0.6f, to: 6),
        ],
        ["prop_rs_spools_live"] =
        [
            L("огни", 24, 4, 10, 6, 0xFFD79A, 48, 0.6f, from: 2),
            L("огни", 26, 6, 4, 4, 0xA4EEFC, 48, 0.6f, from: 2, to: 6),
        ],
        ["prop_rs_welder_live"] =
        [
            L("огни", 104, 46, 22, 6, 0x7CE6FF, 86, 0.6f, to: 6),
            L("огни", 98, 40, 22, 9, 0xFFD79A, 86, 0.6f, to: 6),
            L("огни", 121, 47, 4, 2, 0xFFD79A, 86, 0.6f, from: 1, to: 4),
            L("огни", 127, 40, 4, 3, 0xFFD79A, from: 1, to: 2),
        ],
        ["prop_satellite_live"] =
        [
            L("огни", 6, 6, 4, 4, 0xFF8A70, 67, 0.6f, to: 2),
        ],
        ["prop_scraptree_live"] =
        [
            L("огни", 3, 40, 8, 4, 0xFFD79A, 29, 0.6f),
            L("огни", 89, 34, 8, 4, 0xFFD79A, 29, 0.6f),
            L("огни", 25, 18, 8, 4, 0xFFD79A),
            L("огни", 4, 41, 5, 1, 0xFFC57F, 29, 0.6f),
            L("огни", 90, 35, 5, 1, 0xFFC57F, 29, 0.6f),
            L("огни", 26, 19, 5, 1, 0xFFC57F),
        ],
        ["prop_shrine_live"] =
        [
            L("огни", 11, 9, 3, 4, 0xFFD79A, 48, 0.6f),
            L("огни", 5, 7, 3, 4, 0xFFD79A, 48, 0.6f),
            L("огни", 17, 7, 3, 4, 0xFFD79A),
        ],
        ["prop_siren_live"] =
        [
            L("огни", 3, 6, 4, 4, 0xB8FFA8, 67, 0.6f, to: 3),
            L("огни", 9, 6, 4, 4, 0xFF8A70, 67, 0.6f, from: 4, to: 5),
        ],
        ["prop_solartree_live"] =
        [
            L("огни", 1, 1, 4, 14, 0xB8FFA8),
        ],
        ["prop_sporestalk_live"] =
        [
            L("огни", 10, 83, 9, 14, 0xFF8CA8, 19, 0.6f),
            L("огни", 67, 67, 9, 14, 0xFF8CA8, 19, 0.6f),
            L("огни", 10, 10, 65, 96, 0xFF8CA8),
        ],
        ["prop_stage_live"] =
        [
            L("огни", 2, 2, 4, 4, 0xFFD79A, 67, 0.6f, to: 5),
            L("огни", 42, 4, 4, 4, 0xA4EEFC, 67, 0.6f, from: 2, to: 6),
        ],
        ["prop_stairs"] =
        [
            L("огни", 95, 6, 12, 33, 0xFFD79A),
        ],
        ["prop_stairs_live"] =
        [
            L("огни", 1, 1, 17, 20, 0xFFD79A),
        ],
        ["prop_starprojector"] =
        [
            L("огни", 64, 14, 19, 20, 0xFFD79A),
            L("огни", 62, 13, 21, 21, 0xFFC57F),
        ],
        ["prop_stilthouse"] =
        [
            L("огни", 36, 48, 16, 11, 0xF0A04C),
            L("огни", 36, 49, 16, 6, 0xD47A44, 29, 0.42f),
        ],
        ["prop_stilthouse_live"] =
        [
            L("огни", 3, 12, 8, 4, 0xFFC57F, 48, 0.6f),
            L("огни", 3, 12, 8, 4, 0xFFD79A, 48, 0.6f),
        ],
        ["prop_stove_live"] =
        [
            L("огни", 1, 82, 8, 10, 0xF0A04C, 77, 0.54f, Flicker),
            L("огни", 3, 87, 4, 6, 0xFFD79A, 77, 0.54f),
        ],
        ["prop_submarine_live"] =
        [
            L("огни", 5, 5, 4, 4, 0xFF8A70, 67, 0.6f, to: 1),
        ],
        ["prop_substation_live"] =
        [
            L("огни", 8, 12, 10, 6, 0xFFD79A, 48, 0.6f),
            L("огни", 10, 14, 4, 4, 0xA4EEFC, 48, 0.6f, from: 3),
        ],
        ["prop_tbm_live"] =
        [
            L("огни", 2, 2, 4, 4, 0xFFD79A, 67, 0.6f, to: 3),
        ],
        ["prop_tendril_live"] =
        [
            L("огни", 43, 18, 3, 6, 0xFF8CA8, 67, 0.6f),
            L("огни", 51, 20, 4, 10, 0xFF8CA8, 67, 0.6f, from: 1, to: 6),
            L("огни", 60, 27, 12, 14, 0xFF8CA8, from: 2, to: 5),
        ],
        ["prop_tendril_strike"] =
        [
            L("огни", 85, 20, 10, 8, 0xFF8CA8, 67, 0.6f),
            L("огни", 61, 30, 3, 4, 0xFF8CA8, 67, 0.6f, from: 2, to: 2),
            L("огни", 54, 38, 4, 4, 0xFF8CA8, from: 3, to: 3),
            L("огни", 39, 33, 4, 4, 0xFF8CA8, from: 4, to: 4),
            L("огни", 142, 39, 4, 4, 0xFF8CA8, from: 5, to: 5),
            L("огни", 134, 136, 4, 4, 0xFF8CA8, from: 6, to: 6),
            L("огни", 119, 135, 4, 3, 0xFF8CA8, from: 7, to: 7),
            L("огни", 120, 127, 4, 3, 0xFF8CA8, from: 8, to: 8),
            L("огни", 134, 115, 4, 4, 0xFF8CA8, from: 9, to: 9),
            L("огни", 147, 84, 3, 3, 0xFF8CA8, from: 10, to: 10),
            L("огни", 124, 38, 4, 3, 0xFF8CA8, from: 11, to: 11),
            L("огни", 77, 19, 3, 3, 0xFF8CA8, from: 12, to: 12),
            L("огни", 73, 20, 3, 3, 0xFF8CA8, from: 13, to: 13),
        ],
        ["prop_terraformer_live"] =
        [
            L("огни", 1, 132, 12, 12, 0xB8FFA8, 77, 0.6f),
        ],
        ["prop_tesla_live"] =
        [
            L("огни", 40, 12, 50, 118, 0x7CE6FF, 77, 0.6f),
            L("огни", 10, 23, 18, 81, 0x7CE6FF, from: 2, to: 3),
        ],
        ["prop_tether"] =
        [
            L("огни", 38, 130, 24, 3, 0xF0A04C, 33, 0.42f),
            L("огни", 38, 127, 24, 3, 0xD47A44, 33, 0.42f),
        ],
        ["prop_tether_live"] =
        [
            L("огни", 1, 1, 2, 158, 0xA4EEFC),
        ],
        ["prop_thorns_live"] =
        [
            L("огни", 21, 38, 3, 3, 0xFF8CA8, 29, 0.6f),
            L("огни", 96, 20, 3, 2, 0xFF8CA8, 29, 0.6f),
            L("огни", 9, 15, 102, 28, 0xFF8CA8),
        ],
        ["prop_totem_live"] =
        [
            L("огни", 1, 1, 20, 16, 0xB8FFA8),
        ],
        ["prop_towercrane_live"] =
        [
            L("огни", 1, 1, 4, 4, 0xFF8A70, 67, 0.6f, to: 3),
        ],
        ["prop_trafficlight_live"] =
        [
            L("огни", 4, 3, 8, 8, 0xFF8A70, 77, 0.6f, to: 2),
            L("огни", 4, 16, 8, 8, 0xFFD79A, 77, 0.6f, from: 3),
            L("огни", 4, 29, 8, 8, 0xB8FFA8, 77, 0.6f, from: 4, to: 6),
        ],
        ["prop_tram_live"] =
        [
            L("огни", 8, 2, 4, 4, 0xA4EEFC, 48, 0.6f, to: 5),
            L("огни", 6, 0, 10, 6, 0xFFD79A, 48, 0.6f),
        ],
        ["prop_treehouse_live"] =
        [
            L("огни", 5, 14, 8, 4, 0xFFD79A, 86, 0.6f),
        ],
        ["prop_vaporator_live"] =
        [
            L("огни", 7, 7, 4, 4, 0xA4EEFC, 67, 0.6f, to: 3),
            L("огни", 15, 7, 4, 4, 0xB8FFA8, 67, 0.6f, from: 2, to: 5),
        ],
        ["prop_vault_live"] =
        [
            L("огни", 2, 2, 4, 4, 0xFF8A70, 67, 0.6f, to: 3),
        ],
        ["prop_walking_hut"] =
        [
            L("огни", 39, 53, 15, 13, 0xF0A04C),
            L("огни", 39, 54, 14, 8, 0xD47A44, 28, 0.42f),
        ],
        ["prop_watchtower_live"] =
        [
            L("огни", 5, 3, 6, 6, 0xFFD79A, 67, 0.6f),
        ],
        ["prop_water_live"] =
        [
            L("огни", 6, 6, 1, 79, 0xA4EEFC),
        ],
        ["prop_web_live"] =
        [
            L("огни", 19, 17, 8, 4, 0xFF8CA8),
        ],
        ["prop_workbench_live"] =
        [
            L("огни", 5, 3, 4, 4, 0xA4EEFC, 48, 0.6f, to: 5),
            L("огни", 3, 1, 10, 6, 0xFFD79A, 48, 0.6f),
        ],
    };
}
