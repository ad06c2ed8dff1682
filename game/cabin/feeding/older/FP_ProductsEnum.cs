namespace AirportNew.AirportEnums.FeedPassengersMiniGameEnum;

/// <summary>What may be served at the older lunch.</summary>
public enum FP_ProductsEnum { UNDETERMINED, AERATION, APPLE, BANANA, BREAD, CHEESE, CORN, HAM, PEAR, POTATO, SALAD, SAUSAGE, WATER }
