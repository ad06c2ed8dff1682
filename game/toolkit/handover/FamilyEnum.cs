namespace AirportNew.AirportEnums.DialogsDutyFreeEnum;

public enum FamilyEnum { WUMPO_MAMA, WUMPO_PAPA, KAVUK, LOFFA }
