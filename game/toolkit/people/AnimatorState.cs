namespace Airport;

/// <summary>
/// The movements of people by number. Each name is the movement's name in <c>assets/people/movements.json</c>, letter
/// for letter; saved scenes and tables hold the numbers, so new ones go to the end.
/// </summary>
public enum AnimatorState
{
    Idle, Idle1, walk_toy2, talk, talk_sit, run, walk, stand_toy, talk_toy, clench_toy_harts,
    yes_toy, put_toy, remember_toy, red_face_toy, takes_toy, smell, scene, remember_toy_barashka, close_dr, close_kr,
    ide_open, open_kr, heart_flies, no_toy, doll_return, fromOneFoot_to_AnOther, sit_toy, lupa, remember_toy_straus, scene_straus1,
    scene_straus2, miy_cat, falls_floor, looks_toy, frowns_cat, sit_idel, Idle3, uhi, no_miy_cat, hvost,
    idel, inject, close_mouth, doll_inverts, love_toy, Idel_show_toy, chagrin_toy, pull, jump, confusion,
    knikson_toy, obey_toy, front_toy, shurup_close, shurup_open, animation, Ide_open, open_dr, shurup_open2, shurup_close2,
    bolt, bolt2, bolt3, bolt4, bolt_close, bolt_close2, bolt_close3, bolt_close4, open, heart_broked,
    gray_heart_broked, hod, maslenka, close, razminka, listened, pushes, closes_eyes, dance2, dance1,
    nod2, nod1, sit_idle_talk, sit_idel_talk, sit_idel_toy, walk_toy, sit_laugh, sit_yes, listened_hide, Idle_talk,
    take_bottle, throw_bottle, drink, fright, start, Walk, Walk2, Walk3, Walk4, Walk_2,
    Walk_3, idle_talk, joy, joy_1, joy_sit, throw_bag, hop_on_skiff, idel_sit, idel_sit_1, idel_sit_2,
    idel_sit_3, idel_sit_4, idel_sit_5, idel_sit_talk, fasten_belt, look_up, look_up_idel, sadness, Walk_trolley, take_passport,
    take_bag, to_seal, Idle_Kavuk, Idle_Mama_Wumpo, Idle_Papa_Wumpo, Idle_Wumpo, Wumpo_bilet, hi, Idle_talk2, Happy,
    Happy2, Idle_Kavok, Idle_1, Idle_2, Idle_3, sad, sad_1, React_1, React_2, React_3,
    React_4, Happy_0, Happy_1,
}
